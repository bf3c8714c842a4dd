import type { ComponentType } from 'react';

/** How an organisation's people get an account. */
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

export type StepRouteName = keyof typeof AccountVerificationFlowRouteNames | keyof typeof RegistrationFlowRouteNames;

/** What a run of a flow has collected so far. */
export interface FlowValues {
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
  /** Only the step's own fields. */
  initialValues: FlowValues;
  /** Whether the flow is busy. */
  loading: boolean;
  /** Empty when there is none. */
  subdomain: string;
  onSubmit: (values: FlowValues) => void;
  /** Keeps what isn't submitted yet, for when other steps take this one's place. */
  onChange: (values: FlowValues) => void;
  /** What went wrong at the end of the flow. */
  error?: string;
  resetError?: () => void;
}

export interface FlowStep {
  screen: ComponentType<StepScreenProps>;
  routeName: StepRouteName;
  fields: readonly (keyof FlowValues)[];
}

export interface FlowDefinition {
  components: readonly FlowStep[];
  defaultValues: FlowValues;
}
