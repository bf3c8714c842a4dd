import type { Feature } from '../feature';
import { getPerson } from './session';

/** The journal has the event already, as part of the request. */
export const events: Feature = {
  main: {
    Mutation: {
      logEvent(_root, _args, request) {
        getPerson(request);
        return { code: 'SUCCESS', success: true };
      },
    },
  },
};
