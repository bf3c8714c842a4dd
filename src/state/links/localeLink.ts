import { SetContextLink } from '@apollo/client/link/context';

import { getUserLocale } from '@/localisation';

const localeLink = new SetContextLink(({ headers }) => {
  const locale = getUserLocale();
  return { headers: { ...headers, ...(locale && { 'x-user-locale': locale }) } };
});

export default localeLink;
