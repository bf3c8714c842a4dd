import { client, createChangeSender, tellSavedAfterAll } from '@/state';
import { expectDone } from '@/state/errors';

import { GET_USER_CURRENT_LOCATION, SET_USER_SELECTED_LOCATION } from './documents';
import { rememberCountry } from './useSupportServices';

/** Has the service answer for another country. */
export const countryChoices = createChangeSender({
  look: async (_countryCode: string, context) => {
    const { data } = await client.query({ query: GET_USER_CURRENT_LOCATION, fetchPolicy: 'no-cache', context });
    return data?.user?.selectedCurrentLocation?.value?.toUpperCase();
  },
  send: async (countryCode, context) => {
    const variables = { input: { countryCode } };
    const { data } = await client.mutate({ mutation: SET_USER_SELECTED_LOCATION, variables, context });
    return expectDone(data?.setUserSelectedLocation?.success);
  },
  find: (chosen, countryCode) => chosen === countryCode.toUpperCase() || undefined,
  onDone: (_isDone, countryCode) => rememberCountry(countryCode),
  tellAfterAll: tellSavedAfterAll,
});
