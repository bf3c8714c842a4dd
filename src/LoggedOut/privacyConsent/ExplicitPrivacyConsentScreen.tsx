import { useMutation } from '@apollo/client/react';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { ComponentProps } from 'react';

import { logException } from '@/app/logging';
import { RouteName } from '@/app/navigation/routeNames';

import { FIELD_HEALTH_DATA_CONSENT, INITIAL_CONSENTS } from './consentFields';
import { UPDATE_USER_EXPLICIT_PRIVACY_CONSENT_MUTATION } from './documents';
import { RequiredPage } from './RequiredPage';
import { SharedPrivacyConsentForm } from './SharedPrivacyConsentForm';
import { useEEAConsentRequired } from './useEEAConsentRequired';
import { useOwnSubdomain } from '../organisation/useOwnSubdomain';

type Params = { subdomain?: string } | undefined;

/** For whoever is signed in and hasn't consented yet. */
export const ExplicitPrivacyConsentScreen = () => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<{ ExplicitPrivacyConsent: Params }>>();
  const subdomain = useOwnSubdomain(params?.subdomain) ?? '';
  const { showEEAExplicitDataStorageConsent = false } = useEEAConsentRequired(subdomain);
  const [updateUser] = useMutation(UPDATE_USER_EXPLICIT_PRIVACY_CONSENT_MUTATION);

  const save: ComponentProps<typeof SharedPrivacyConsentForm>['onSubmit'] = async (consents, { setSubmitting }) => {
    try {
      const { data } = await updateUser({
        variables: { userInput: { ...consents, [FIELD_HEALTH_DATA_CONSENT]: true } },
      });
      if (data?.updateUser) navigation.reset({ index: 0, routes: [{ name: RouteName.AppMain }] });
    } catch (error) {
      logException(error);
    }
    setSubmitting(false);
  };

  return (
    <RequiredPage subdomain={subdomain}>
      <SharedPrivacyConsentForm
        initialValues={INITIAL_CONSENTS}
        onSubmit={save}
        showEEAExplicitDataStorageConsent={showEEAExplicitDataStorageConsent}
        subdomain={subdomain}
      />
    </RequiredPage>
  );
};
