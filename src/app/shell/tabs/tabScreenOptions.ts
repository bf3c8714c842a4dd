import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';

import { RouteName } from '@/app/navigation/routeNames';
import type { AppTheme } from '@/design/theme';
import { FontSizes, FontWeights } from '@/design/tokens';

interface Surroundings {
  theme: AppTheme;
  isPortrait: boolean;
  /** Below the bar, where the phone has its own. */
  bottomInset: number;
  isBoldTextEnabled: boolean;
  /** Null while it isn't known. */
  isConnected: boolean | null;
  hidesForCoach: boolean;
  focusedRoute: string | undefined;
}

const coachRoutes: readonly (string | undefined)[] = [RouteName.AssistantChat, RouteName.AssistantNavigator];

export const getScreenOptions = ({
  theme: { colors, typography },
  isPortrait,
  bottomInset,
  isBoldTextEnabled,
  isConnected,
  hidesForCoach,
  focusedRoute,
}: Surroundings): BottomTabNavigationOptions => {
  const isHidden = isConnected !== true || (hidesForCoach && coachRoutes.includes(focusedRoute));

  return {
    tabBarActiveTintColor: colors.text.primary,
    tabBarHideOnKeyboard: true,
    tabBarInactiveTintColor: colors.text.secondary,
    tabBarItemStyle: { paddingTop: 4, paddingBottom: bottomInset > 0 ? 0 : 4 },
    tabBarLabelPosition: 'below-icon',
    // Icon, label and their distance fill the bar's height to the point.
    tabBarIconStyle: { height: 26 },
    tabBarLabelStyle: {
      lineHeight: 18,
      fontFamily: typography.bodyText.fontFamily,
      fontSize: FontSizes.fontSize14,
      fontWeight: isBoldTextEnabled ? FontWeights.fontWeight700 : FontWeights.fontWeight400,
    },
    tabBarStyle: isHidden
      ? { display: 'none' }
      : {
          height: (isPortrait ? 60 : 46) + bottomInset,
          backgroundColor: colors.background.primary,
          borderTopColor: colors.border.secondary,
        },
  };
};
