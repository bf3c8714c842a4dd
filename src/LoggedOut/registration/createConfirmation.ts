import type { VariablesOf } from 'gql.tada';

import type { FlowValues } from './flow/flowTypes';
import type { CONFIRM_USER_ACCOUNT_MUTATION } from './session/documents';

/** What the service needs of a finished flow. */
export const createConfirmation = (
  registrationToken: string,
  values: FlowValues,
): VariablesOf<typeof CONFIRM_USER_ACCOUNT_MUTATION>['input'] => ({
  registrationToken,
  isMobile: true,
  userData: {
    firstName: values.firstName ?? '',
    lastName: values.lastName ?? '',
    password: values.password ?? '',
    departmentId: values.department || null,
    locationId: values.location || null,
  },
  consentGiven: {
    marketing: values.marketingOptIn,
    explicitPrivacy: values.explicitPrivacyConsentGiven,
    explicitEEADataStorage: values.explicitEEADataStorageConsentGiven,
    explicitHealthData: values.explicitHealthDataConsentGiven,
  },
});
