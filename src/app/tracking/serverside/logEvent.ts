import type { VariablesOf } from 'gql.tada';

import { client } from '@/state';

import { LOG_EVENT_MUTATION } from './logEventMutation';

/** Writes to the service's own log of events. In the cache each one would leave a trace. */
export const logEvent = (input: VariablesOf<typeof LOG_EVENT_MUTATION>['input']) =>
  client.mutate({
    mutation: LOG_EVENT_MUTATION,
    variables: { input },
    fetchPolicy: 'no-cache',
    context: { changesNothing: true },
  });
