import { graphql } from './graphql';

/** Read it from the cache alone, where nothing means that nobody is signed in or that it isn't known yet who. */
export const PERSON_QUERY = graphql(`
  query Person {
    user {
      id
    }
  }
`);
