import { AuthWrapper, CompanyNameHeader } from '../../frame';
import { INITIAL_CONSENTS } from '../../privacyConsent/consentFields';
import { SharedPrivacyConsentForm } from '../../privacyConsent/SharedPrivacyConsentForm';
import { useEEAConsentRequired } from '../../privacyConsent/useEEAConsentRequired';
import type { StepScreenProps } from '../flow/flowTypes';

export const PrivacyConsentScreen = ({ initialValues, subdomain, onSubmit }: StepScreenProps) => {
  const { showEEAExplicitDataStorageConsent = false } = useEEAConsentRequired(subdomain);

  return (
    <AuthWrapper showHelpCentre={false}>
      <CompanyNameHeader companyName={subdomain} />
      <SharedPrivacyConsentForm
        initialValues={{ ...INITIAL_CONSENTS, ...initialValues }}
        onSubmit={(consents, { setSubmitting }) => {
          onSubmit(consents);
          setSubmitting(false);
        }}
        showEEAExplicitDataStorageConsent={showEEAExplicitDataStorageConsent}
        subdomain={subdomain}
      />
    </AuthWrapper>
  );
};
