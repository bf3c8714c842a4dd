import type { introspection as gateway } from '../../generated/gateway';
import type { introspection as main } from '../../generated/main';
import type { World } from '../world';

/** Who asks, and in which world. */
export interface Request {
  world: World;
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
 * The fields that a feature brings to each endpoint, by type: `{ Query: { tool }, User: { favouriteTools } }`.
 * A field that has no resolver is read from its object.
 */
export interface Feature {
  main?: Resolvers<main['types']>;
  gateway?: Resolvers<gateway['types']>;
}
