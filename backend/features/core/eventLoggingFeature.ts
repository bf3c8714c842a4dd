import type { BackendFeature } from '../feature';
import { getSignedInPerson } from './sessionFeature';

/** Stores no events, because the back end already records every request for the tests. */
export const eventLoggingFeature: BackendFeature = {
  main: {
    Mutation: {
      logEvent(_root, _args, request) {
        getSignedInPerson(request);
        return { code: 'SUCCESS', success: true };
      },
    },
  },
};
