import { INITIAL_CONSENTS } from '../../privacyConsent/consentFields';
import { NameScreen } from '../steps/NameScreen';
import { PrivacyConsentScreen } from '../steps/PrivacyConsentScreen';
import { SetPasswordScreen } from '../steps/SetPasswordScreen';
import { WorkDetailsScreen } from '../steps/WorkDetailsScreen';
import { EnterEmailScreen, EnterWorkEmailScreen } from '../verification/EmailScreens';
import { EmployeeIdScreen } from '../verification/EmployeeIdScreen';
import {
  AccountVerificationFlowRouteNames,
  type FlowDefinition,
  RegistrationFlow,
  RegistrationFlowRouteNames,
} from './flowTypes';

export const StackFlowScreensMap: Record<RegistrationFlow, FlowDefinition> = {
  [RegistrationFlow.VerificationClosedEmployeeId]: {
    components: [
      {
        screen: EmployeeIdScreen,
        routeName: AccountVerificationFlowRouteNames.VerificationEmployeeIdScreen,
        fields: ['employeeId'],
      },
      {
        screen: EnterEmailScreen,
        routeName: AccountVerificationFlowRouteNames.VerificationEmailScreen,
        fields: ['email'],
      },
    ],
    defaultValues: { employeeId: '', email: '' },
  },
  [RegistrationFlow.VerificationOpenEmail]: {
    components: [
      {
        screen: EnterWorkEmailScreen,
        routeName: AccountVerificationFlowRouteNames.VerificationWorkEmailScreen,
        fields: ['email'],
      },
    ],
    defaultValues: { email: '' },
  },
  [RegistrationFlow.Registration]: {
    components: [
      {
        screen: NameScreen,
        routeName: RegistrationFlowRouteNames.RegisterNameScreen,
        fields: ['firstName', 'lastName'],
      },
      {
        screen: WorkDetailsScreen,
        routeName: RegistrationFlowRouteNames.RegisterDetailsScreen,
        fields: ['location', 'department'],
      },
      {
        screen: PrivacyConsentScreen,
        routeName: RegistrationFlowRouteNames.RegisterPrivacyConsentScreen,
        fields: [
          'explicitEEADataStorageConsentGiven',
          'marketingOptIn',
          'explicitPrivacyConsentGiven',
          'explicitHealthDataConsentGiven',
        ],
      },
      {
        screen: SetPasswordScreen,
        routeName: RegistrationFlowRouteNames.RegisterPasswordScreen,
        fields: ['password'],
      },
    ],
    defaultValues: {
      firstName: '',
      lastName: '',
      location: '',
      department: '',
      password: '',
      ...INITIAL_CONSENTS,
    },
  },
};
