import type { World } from '../world';

/** Who asks, and in which world. */
export interface Request {
  world: World;
  /** As the client sent it; null when there was none or when it is to be refused. */
  token: string | null;
}

/** Answers one root field. Its arguments have passed the schema, so each field names the type of its own. */
export type RootField = (args: never, request: Request) => unknown;

/** The root fields that a feature brings to each endpoint. Queries and mutations share no name. */
export interface Feature {
  main?: Record<string, RootField>;
  gateway?: Record<string, RootField>;
}
