import { client, createSender } from '@/state';
import { expectDone } from '@/state/errors';

import { GET_USER_CURRENT_LOCATION, SET_USER_SELECTED_LOCATION } from './documents';
import { rememberCountry } from './useSupportServices';

/** Has the service answer for another country. */
export const createCountryChoice = () => {
  const send = createSender({
    look: async () => {
      const { data } = await client.query({ query: GET_USER_CURRENT_LOCATION, fetchPolicy: 'no-cache' });
      return data?.user?.selectedCurrentLocation?.value?.toUpperCase();
    },
    send: async (countryCode: string, context) => {
      const variables = { input: { countryCode } };
      const { data } = await client.mutate({ mutation: SET_USER_SELECTED_LOCATION, variables, context });
      return expectDone(data?.setUserSelectedLocation?.success);
    },
    find: (chosen, countryCode) => chosen === countryCode.toUpperCase() || undefined,
  });
  return async (countryCode: string) => {
    await send(countryCode);
    rememberCountry(countryCode);
  };
};
