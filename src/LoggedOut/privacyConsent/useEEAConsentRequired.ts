import { useQuery } from '@apollo/client/react';

import { EEA_CONSENT_REQUIRED_QUERY } from './documents';

/** Whether the organisation must ask about the European Economic Area. Without an answer it is asked. */
export const useEEAConsentRequired = (subdomain: string) => {
  const { data, loading } = useQuery(EEA_CONSENT_REQUIRED_QUERY, { variables: { subDomain: subdomain } });
  const answer = data?.showPrivacyConsentStepOnSignup?.showEEAExplicitDataStorageConsent ?? true;
  return { showEEAExplicitDataStorageConsent: loading ? undefined : answer, loading };
};
