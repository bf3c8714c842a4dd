import type { DocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef } from 'react';

import { client } from '@/state';

import { patience } from '../patience';
import { GET_COUNTRY_CONTACT, GET_HELP_EAP_SERVICES, GET_USER_CURRENT_LOCATION } from './documents';

/** All that differs by country. */
export const DIFFERING: readonly DocumentNode[] = [
  GET_USER_CURRENT_LOCATION,
  GET_COUNTRY_CONTACT,
  GET_HELP_EAP_SERVICES,
];

const forgetContact = () => client.writeQuery({ query: GET_COUNTRY_CONTACT, data: { helpCountryContact: null } });
const forgetServices = () => client.writeQuery({ query: GET_HELP_EAP_SERVICES, data: { helpEAPServices: null } });

/** On all screens. Unlike `refetch` it puts an end to earlier requests, whose answers may be for another country. */
const askAnew = () =>
  Promise.allSettled(
    [...client.getObservableQueries()]
      .filter(({ options }) => DIFFERING.includes(options.query))
      .map((query) => query.reobserve({})),
  );

/** From now on the service answers for another country, and the numbers of the last one must not be called. */
export const rememberCountry = (countryCode: string) => {
  const selectedCurrentLocation = { __typename: 'UserAttribute', value: countryCode };
  client.cache.updateQuery(
    { query: GET_USER_CURRENT_LOCATION },
    (known) => known?.user && { user: { ...known.user, selectedCurrentLocation } },
  );
  forgetContact();
  forgetServices();
  void askAnew();
};

const options = { notifyOnNetworkStatusChange: true, context: patience };

/** What the employer pays for in the chosen country. It stays known while it is asked for again, however that ends. */
export const useSupportServices = () => {
  const location = useQuery(GET_USER_CURRENT_LOCATION, options);
  const contacts = useQuery(GET_COUNTRY_CONTACT, options);
  const services = useQuery(GET_HELP_EAP_SERVICES, options);
  const user = location.data?.user;
  const countryCode = user?.selectedCurrentLocation?.value ?? undefined;

  // The country may have been changed on another device. What has come since is for the new one already.
  const lastCountry = useRef(countryCode);
  const forgetLastCountry = useEffectEvent(() => {
    if (contacts.loading || contacts.error) forgetContact();
    if (services.loading || services.error) forgetServices();
  });
  useEffect(() => {
    if (lastCountry.current && lastCountry.current !== countryCode) forgetLastCountry();
    lastCountry.current = countryCode;
  }, [countryCode]);

  return {
    countryCode,
    needsCountry: Boolean(user) && !countryCode,
    contact: contacts.data?.helpCountryContact,
    services: (services.data?.helpEAPServices ?? []).filter((service) => service !== null),
    loading: location.loading || contacts.loading || services.loading,
    refetch: askAnew,
  };
};

type SupportServices = ReturnType<typeof useSupportServices>;
export type SupportService = SupportServices['services'][number];
type Contact = SupportServices['contact'];
export type SupportProvider = NonNullable<Contact>['eapProvider'];

/** Undefined until they are known. A country may have none. */
export const getNumbers = (contact: Contact) =>
  contact?.contactDetails?.flatMap((detail) =>
    detail?.contactNumber ? [{ ...detail, contactNumber: detail.contactNumber }] : [],
  );
export type ContactNumber = NonNullable<ReturnType<typeof getNumbers>>[number];
