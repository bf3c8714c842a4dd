import { useNavigation, usePreventRemove } from '@react-navigation/native';

/**
 * Makes the back gesture and the browser's back button call `goBack`, if it is set. By default, the user would return
 * to the first screen of the Explore tab instead of the previous screen.
 */
export const useCustomGoBack = (goBack: (() => void) | undefined) => {
  const navigation = useNavigation();

  usePreventRemove(goBack !== undefined, ({ data: { action } }) => {
    if (['GO_BACK', 'POP'].includes(action.type)) goBack?.();
    else navigation.dispatch(action);
  });
};
