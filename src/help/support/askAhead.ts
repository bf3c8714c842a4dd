import { client } from '@/state';

import { patience } from '../patience';
import { GET_COUNTRIES, GET_HELP_RESOURCES, GET_USER_CURRENT_LOCATION } from './documents';
import { DIFFERING } from './useSupportServices';

const readCountry = () => client.readQuery({ query: GET_USER_CURRENT_LOCATION })?.user?.selectedCurrentLocation?.value;

/** Asks for what the screen shows before somebody has to call. By then the connection may be gone. */
export const askAhead = async () => {
  const countryCode = readCountry();
  const answers = await Promise.all(
    DIFFERING.map((query) => client.query({ query, fetchPolicy: 'no-cache', context: patience })),
  );
  // Whoever has chosen another country meanwhile must not be given the numbers of the last one.
  if (readCountry() === countryCode) {
    DIFFERING.forEach((query, index) => client.writeQuery({ query, data: answers[index]?.data }));
  }
  await Promise.all([GET_COUNTRIES, GET_HELP_RESOURCES].map((query) => client.query({ query, context: patience })));
};
