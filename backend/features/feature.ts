import type { introspection as gateway } from '../../generated/gateway';
import type { introspection as main } from '../../generated/main';
import type { Content } from '../content';
import type { Person } from '../content/people';
import type { Service, SocketService } from '../http';
import type { World } from '../world';

/** Who asks, and in which world. */
export interface Request {
  world: World;
  /** Where the device reaches the back end, for the addresses in an answer. */
  origin: string;
  /** As the client sent it; null when there was none or when it is to be refused. */
  token: string | null;
  /** The one of single sign-on, told apart by its header. */
  accessToken: string | null;
}

/** Answers one field of an object. The arguments have passed the schema, so each resolver names their type itself. */
type Resolver = (source: never, args: never, request: Request) => unknown;

type Resolvers<Types> = {
  [Type in keyof Types]?: Types[Type] extends { kind: 'OBJECT'; fields: infer Fields }
    ? { [Field in keyof Fields]?: Resolver }
    : never;
};

/**
 * What a feature brings to the back end. All of it lies in the feature's folder, its types included: `Content`,
 * `Person`, `Endpoints` and `Fault` are declared further from there, as Talk does for its practitioners.
 */
export interface Feature {
  /**
   * What tests set or read, by names of its own. Each world has a copy, so large files stay in the folder, from where
   * `createFileSender` sends them. What the feature remembers for itself, such as open sockets, is `inEachWorld`.
   */
  content?: Partial<Content>;
  /** What single people have of it from the start, by their ids. */
  people?: Record<string, Partial<Person>>;
  flags?: Content['flags'];
  /**
   * The fields that it answers, by type: `{ Query: { tool }, User: { favouriteTools } }`. A field that has no resolver is
   * read from its object.
   */
  main?: Resolvers<main['types']>;
  gateway?: Resolvers<gateway['types']>;
  /**
   * Whatever isn't GraphQL, by the first part of its address, such as "/media". With `receive` the journal and the faults
   * know of it too.
   */
  paths?: Record<`/${string}`, Service>;
  sockets?: Record<`/${string}`, SocketService>;
}
