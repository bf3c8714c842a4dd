import { graphql } from '@/state/graphql';

export const EEA_CONSENT_REQUIRED_QUERY = graphql(`
  query ShowPrivacyConsentStepOnSignupEAA($subDomain: String!) {
    showPrivacyConsentStepOnSignup(subDomain: $subDomain) {
      showEEAExplicitDataStorageConsent
    }
  }
`);

export const SAVE_PRIVACY_CONSENT_MUTATION = graphql(`
  mutation updateUserExplicitPrivacyConsent($userInput: UpdateUserInput!) {
    updateUser(userInput: $userInput)
  }
`);
