import type { Feature } from '../feature';
import { getSignedInPerson } from './session';

/** Stores nothing, because the journal already contains the event as part of the request. */
export const eventLogging: Feature = {
  main: {
    Mutation: {
      logEvent(_root, _args, request) {
        getSignedInPerson(request);
        return { code: 'SUCCESS', success: true };
      },
    },
  },
};
