import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions, getFocusedRouteNameFromRoute, TabActions, useIsFocused } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigationRef } from '@/app/navigation/NavigationService';
import { expectAnyPress, getPressCount } from '@/app/navigation/quickPresses';
import { HomeRouteName, RouteName, SeriesRouteName } from '@/app/navigation/routeNames';
import { Touchable } from '@/design/pressables';
import { useWindow } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { device } from '@/platform/device';
import { network } from '@/platform/network';

import { outage } from './outage';

/** Without a connection these still have something: the downloads, and whom to call. */
const offlineTabs: readonly string[] = [RouteName.Home, RouteName.Help];

/** Five names fit beside each other on the smallest phones, in all offered languages too. */
const labelSizes = [FontSizes.fontSize12, FontSizes.fontSize14];

const getScreenName = () => navigationRef.current?.getCurrentRoute()?.name;

/**
 * React Navigation's own bar gives a long name no more room than a short one, and doesn't grow with the text. This one
 * takes a second row when one is too short.
 */
export const TabBar = ({ state, descriptors, navigation, insets }: BottomTabBarProps) => {
  const { colors } = useTheme();
  const { width, height } = useWindow();
  const { isConnected } = useSyncExternalStore(network.onChange, network.current);
  const keyboardHeight = useSyncExternalStore(device.keyboardHeight.onChange, device.keyboardHeight.current);
  const focusedRoute = state.routes[state.index];
  const currentOutage = useSyncExternalStore(outage.onChange, outage.current);
  const isCoachOpen = focusedRoute?.name === RouteName.AssistantNavigator;
  const areDownloadsOpen = focusedRoute && getFocusedRouteNameFromRoute(focusedRoute) === HomeRouteName.AllDownloads;
  // Whom somebody is calling, what they are writing and what they can play mustn't go with the connection.
  const staysOpen = isCoachOpen || areDownloadsOpen || focusedRoute?.name === RouteName.Help;
  // What lies above the tabs is left alone, and so is the way back to them: the connection may be there again by then.
  const needsHome = useIsFocused() && currentOutage === 'long' && !staysOpen;
  const hasAllTabs = currentOutage === 'none' || currentOutage === 'short';
  const tabs = state.routes.filter(({ name }) => hasAllTabs || offlineTabs.includes(name));
  const isLow = width >= height;

  useEffect(() => {
    if (!needsHome) return undefined;
    const wasReading = getScreenName() === SeriesRouteName.SeriesSegment;
    const before = navigation.getState();
    const pressCount = getPressCount();
    expectAnyPress();
    // From another tab there would be no way.
    navigation.dispatch(TabActions.jumpTo(RouteName.Home, { screen: HomeRouteName.Index }));

    // Whoever has touched nothing until the connection is back goes on reading.
    return () => {
      const isUntouched = getPressCount() === pressCount && getScreenName() === HomeRouteName.Index;
      if (!wasReading || !isUntouched || outage.current() !== 'none') return;
      expectAnyPress();
      navigation.dispatch(CommonActions.reset(before));
    };
  }, [navigation, needsHome]);

  if (isConnected === null || tabs.length === 1 || isCoachOpen || keyboardHeight > 0) return null;

  return (
    <View
      // An iPhone then counts the tabs, in its own language.
      accessibilityRole={device.os === 'ios' ? 'tabbar' : 'tablist'}
      style={[
        styles.bar,
        {
          minHeight: (isLow ? 46 : 60) + insets.bottom,
          paddingBottom: insets.bottom,
          paddingHorizontal: Math.max(insets.left, insets.right),
          backgroundColor: colors.background.primary,
          borderColor: colors.border.secondary,
        },
      ]}
    >
      {tabs.map((route) => {
        const { title = '', tabBarIcon } = descriptors[route.key]?.options ?? {};
        const focused = route === focusedRoute;
        const color = focused ? colors.text.primary : colors.text.secondary;

        const open = () => {
          const { defaultPrevented } = navigation.emit({
            type: 'tabPress',
            target: route.key,
            canPreventDefault: true,
          });
          if (focused || defaultPrevented) return;
          navigation.dispatch({ ...CommonActions.navigate(route.name, route.params), target: state.key });
        };

        return (
          tabBarIcon && (
            <Touchable
              accessibilityLabel={title}
              accessibilityRole="tab"
              activeOpacity={0.6}
              aria-selected={focused}
              key={route.key}
              onPress={open}
              style={[styles.tab, isLow && styles.lowTab, { paddingBottom: insets.bottom > 0 ? 0 : 4 }]}
            >
              {tabBarIcon({ focused, color, size: 24 })}
              <BodyText align="center" color={color} maxFontSizeMultiplier={2} sizes={labelSizes}>
                {title}
              </BodyText>
            </Touchable>
          )
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', borderTopWidth: StyleSheet.hairlineWidth },
  tab: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 48,
    paddingTop: 4,
    paddingHorizontal: 2,
  },
  lowTab: { flexDirection: 'row', gap: 6 },
});
