import type { ComponentType } from 'react';

export const RegistrationMethod = {
  OPEN_EMAIL: 'OPEN_EMAIL',
  CLOSED_EMPLOYEE_ID: 'CLOSED_EMPLOYEE_ID',
  SSO: 'SSO',
} as const;

export type RegistrationMethod = (typeof RegistrationMethod)[keyof typeof RegistrationMethod];

export const RegistrationFlow = {
  VerificationClosedEmployeeId: 'VerificationClosedEmployeeId',
  VerificationOpenEmail: 'VerificationOpenEmail',
  Registration: 'Registration',
} as const;

export type RegistrationFlow = (typeof RegistrationFlow)[keyof typeof RegistrationFlow];

export const AccountVerificationFlowRouteNames = {
  VerificationEmployeeIdScreen: 'VerificationEmployeeIdScreen',
  VerificationWorkEmailScreen: 'VerificationWorkEmailScreen',
  VerificationEmailScreen: 'VerificationEmailScreen',
} as const;

export const RegistrationFlowRouteNames = {
  RegisterNameScreen: 'RegisterNameScreen',
  RegisterDetailsScreen: 'RegisterDetailsScreen',
  RegisterPrivacyConsentScreen: 'RegisterPrivacyConsentScreen',
  RegisterPasswordScreen: 'RegisterPasswordScreen',
} as const;

export type RegistrationStepRouteName =
  | keyof typeof AccountVerificationFlowRouteNames
  | keyof typeof RegistrationFlowRouteNames;

/** Values that the user has entered in the registration so far. */
export interface RegistrationValues {
  employeeId?: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  location?: string;
  department?: string;
  password?: string;
  explicitPrivacyConsentGiven?: boolean;
  explicitEEADataStorageConsentGiven?: boolean;
  explicitHealthDataConsentGiven?: boolean;
  marketingOptIn?: boolean;
}

export interface StepScreenProps {
  /** Values that the user has already entered in this step. */
  initialValues: RegistrationValues;
  /** Whether the registration flow is loading or submitting. */
  loading: boolean;
  /** Subdomain of the user's organisation. Empty if unknown. */
  subdomain: string;
  onSubmit: (values: RegistrationValues) => void;
  /**
   * Call this whenever a value changes. The step may unmount before the user submits it, and would lose unsaved values.
   */
  onChange: (values: RegistrationValues) => void;
  /** Error message if the submission of the whole flow has failed. */
  error?: string;
  resetError?: () => void;
}

export interface FlowStep {
  screen: ComponentType<StepScreenProps>;
  routeName: RegistrationStepRouteName;
  fields: readonly (keyof RegistrationValues)[];
}

export interface FlowDefinition {
  components: readonly FlowStep[];
  defaultValues: RegistrationValues;
}
