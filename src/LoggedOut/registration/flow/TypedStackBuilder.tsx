import { useRef, useState } from 'react';

import { createStackNavigator } from '@/app/navigation/stacks';

import type { RegistrationValues, RegistrationFlow, RegistrationStepRouteName, StepScreenProps } from './flowTypes';
import { StackFlowScreensMap } from './StackFlowScreensMap';

interface Props extends Pick<StepScreenProps, 'error' | 'resetError'> {
  stackFlow: RegistrationFlow;
  subdomain?: string;
  /** Called with the values of all steps when the user submits the last step. Must not reject. */
  onEnd: (values: RegistrationValues) => void | Promise<void>;
  skippedSubroutes?: readonly RegistrationStepRouteName[];
  /**
   * Whether the steps show a loading indicator, for example during a query. They also show one while `onEnd` is
   * pending.
   */
  isLoading: boolean;
}

const Stack = createStackNavigator<Record<RegistrationStepRouteName, undefined>>();

const pick = (values: RegistrationValues, fields: readonly (keyof RegistrationValues)[]): RegistrationValues =>
  Object.fromEntries(fields.filter((field) => values[field] !== undefined).map((field) => [field, values[field]]));

/** Shows the steps of a registration flow as separate screens, and collects the values that the user enters. */
export const TypedStackBuilder = ({
  stackFlow,
  subdomain = '',
  onEnd,
  skippedSubroutes = [],
  error,
  resetError,
  isLoading,
}: Props) => {
  const { components, defaultValues } = StackFlowScreensMap[stackFlow];
  const [values, setValues] = useState(defaultValues);
  const isEnding = useRef(false);
  const [isBusy, setIsBusy] = useState(false);
  const steps = components.filter(({ routeName }) => !skippedSubroutes.includes(routeName));

  /** Submits the values of all steps. Ignores a second press that arrives before the button is disabled. */
  const submitFlow = async (complete: RegistrationValues) => {
    if (isEnding.current) return;
    isEnding.current = true;
    setIsBusy(true);
    await onEnd(complete);
    isEnding.current = false;
    setIsBusy(false);
  };

  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {steps.map(({ screen: StepScreen, routeName, fields }, position) => (
        <Stack.Screen key={routeName} name={routeName}>
          {({ navigation }) => (
            <StepScreen
              error={error}
              initialValues={pick(values, fields)}
              loading={isLoading || isBusy}
              onChange={(changed) => setValues((kept) => ({ ...kept, ...changed }))}
              onSubmit={(submitted) => {
                const next = steps[position + 1];
                const merged = { ...values, ...submitted };
                resetError?.();
                setValues(merged);
                if (next) navigation.navigate(next.routeName);
                else void submitFlow(merged);
              }}
              resetError={resetError}
              subdomain={subdomain}
            />
          )}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
};
