import { StackActions, useNavigation } from '@react-navigation/native';
import { type GestureResponderEvent, StyleSheet } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { Touchable, type TouchableProps } from '@/design/pressables';
import { useTranslation } from '@/localisation';
import { missingHeaderMargin } from '@/platform/headerMargin';

import BackChevron from './BackChevron';
import { getRouteNameBelow } from './routeNameBelow';
import { useBackHandler } from './useBackHandler';

export type BackButtonProps = Omit<TouchableProps, 'accessibilityLabel' | 'children' | 'decorative' | 'onPress'> & {
  /** The phone's back key calls it without the event. */
  onPress?: (event?: GestureResponderEvent) => void;
};

type Props = BackButtonProps & {
  /** For the screens of the sign-in. */
  increasedOffset?: boolean;
  /** A header's own properties stay out: in a browser they bring a link, and an `onPress` that only goes back. */
  canGoBack?: never;
};

const openCoachChat = StackActions.replace(RouteName.App, {
  screen: RouteName.AppMain,
  params: {
    screen: RouteName.AssistantNavigator,
    params: { screen: RouteName.AssistantChat, params: { showVoiceFeedbackNotification: true } },
  },
});

/** The back button in the headers of the navigators. */
export const MainNavBackButton = ({ increasedOffset, onPress, style, ...props }: Props) => {
  const { t } = useTranslation('navigation');
  const navigation = useNavigation();
  const handler = useBackHandler(onPress);

  const goBack = () => {
    // A second tap, while the screen is still leaving, would close the next one too.
    if (!navigation.isFocused()) return;
    const state = navigation.getState();
    // The conversation has ended by then, so its screen is not to be seen again.
    if (state && getRouteNameBelow(state) === RouteName.AssistantVoice) navigation.dispatch(openCoachChat);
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

/** A navigator's `headerLeft`: nothing where there's no way back. */
export const renderBackButton = ({ canGoBack }: { canGoBack?: boolean }) => canGoBack && <MainNavBackButton />;

const styles = StyleSheet.create({
  button: { marginLeft: missingHeaderMargin },
});
