import { StackActions, useNavigation } from '@react-navigation/native';
import { type GestureResponderEvent, StyleSheet } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { Touchable, type TouchableProps } from '@/design/pressables';
import { useTranslation } from '@/localisation';
import { headerButtonMargin } from '@/platform/headerButtonMargin';

import BackChevron from './BackChevron';
import { getPreviousRouteName } from './getPreviousRouteName';
import { useBackHandler } from './useBackHandler';

export type BackButtonProps = Omit<TouchableProps, 'accessibilityLabel' | 'children' | 'decorative' | 'onPress'> & {
  /** `event` is missing if the user pressed the device's back key instead of this button. */
  onPress?: (event?: GestureResponderEvent) => void;
};

type Props = BackButtonProps & {
  /** Moves the button further from the edge of the screen. The sign-in screens need this. */
  increasedOffset?: boolean;
  /**
   * Don't pass a navigator's `headerLeft` props on to this button, because their `onPress` would replace the button's
   * own function. These props include `canGoBack`, so TypeScript rejects them.
   */
  canGoBack?: never;
};

const openCoachChat = StackActions.replace(RouteName.App, {
  screen: RouteName.AppMain,
  params: {
    screen: RouteName.AssistantNavigator,
    params: { screen: RouteName.AssistantChat, params: { showVoiceFeedbackNotification: true } },
  },
});

/** The back button in the header that a navigator renders. */
export const MainNavBackButton = ({ increasedOffset, onPress, style, ...props }: Props) => {
  const { t } = useTranslation('navigation');
  const navigation = useNavigation();
  const handler = useBackHandler(onPress);

  const goBack = () => {
    // After two quick presses, the second one arrives while the screen already closes. It would close another screen.
    if (!navigation.isFocused()) return;
    const state = navigation.getState();
    // If the previous screen is a voice call that has ended, the button opens the AI coach's chat instead.
    if (state && getPreviousRouteName(state) === RouteName.AssistantVoice) navigation.dispatch(openCoachChat);
    else navigation.goBack();
  };

  return (
    <Touchable
      {...props}
      accessibilityLabel={t('header.back_button.a11y_label')}
      onPress={handler ?? goBack}
      style={[!increasedOffset && styles.button, style]}
    >
      <BackChevron increasedOffset={increasedOffset} />
    </Touchable>
  );
};

/** Pass this function to a navigator as `headerLeft`. Renders nothing if there is no previous screen. */
export const renderBackButton = ({ canGoBack }: { canGoBack?: boolean }) => canGoBack && <MainNavBackButton />;

const styles = StyleSheet.create({
  button: { marginLeft: headerButtonMargin },
});
