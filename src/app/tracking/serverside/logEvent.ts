import type { VariablesOf } from 'gql.tada';

import { client } from '@/state';

import { LOG_EVENT_MUTATION } from './logEventMutation';

/** Adds an event to the server’s log. Skips the cache, which would otherwise keep every event. */
export const logEvent = (input: VariablesOf<typeof LOG_EVENT_MUTATION>['input']) =>
  client.mutate({
    mutation: LOG_EVENT_MUTATION,
    variables: { input },
    fetchPolicy: 'no-cache',
    context: { changesNothing: true },
  });
