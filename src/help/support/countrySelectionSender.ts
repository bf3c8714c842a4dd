import { i18n } from '@/localisation';
import { client, createIdempotentChangeSender } from '@/state';
import { throwUnlessSuccessful } from '@/state/errors';

import { GET_USER_CURRENT_LOCATION, SET_USER_SELECTED_LOCATION } from './documents';
import { switchSupportServicesToCountry } from './useSupportServices';

/** Saves the country for which the user needs support services. */
export const countrySelectionSender = createIdempotentChangeSender({
  fetchCurrentValue: async (_countryCode: string, context) => {
    const { data } = await client.query({ query: GET_USER_CURRENT_LOCATION, fetchPolicy: 'no-cache', context });
    return data?.user?.selectedCurrentLocation?.value?.toUpperCase();
  },
  send: async (countryCode, context) => {
    const variables = { input: { countryCode } };
    const { data } = await client.mutate({ mutation: SET_USER_SELECTED_LOCATION, variables, context });
    return throwUnlessSuccessful(data?.setUserSelectedLocation?.success);
  },
  findResult: (chosen, countryCode) => chosen === countryCode.toUpperCase() || undefined,
  onSuccess: (_isDone, countryCode) => switchSupportServicesToCountry(countryCode),
  getErrorText: () => i18n.t('help:country_picker.error.title'),
});
