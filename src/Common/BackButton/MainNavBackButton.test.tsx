import { CommonActions, NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { RouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator, createStackNavigator } from '@/app/navigation/stacks';
import { defaultTheme, ThemeProvider } from '@/design/theme';
import { translationsReady } from '@/localisation';
import { device } from '@/platform/device';

import { MainNavBackButton, renderBackButton } from './MainNavBackButton';
import type { BackHandlerParams } from './useBackHandler';

type Routes = Record<'App' | 'AppMain' | 'AssistantNavigator' | 'AssistantChat' | 'AssistantVoice', undefined> &
  Record<'Help' | 'Settings', BackHandlerParams | undefined>;

const Nothing = () => null;
const onSettingsBack = jest.fn();
const listeners: (() => boolean)[] = [];

beforeAll(() => translationsReady);

beforeEach(() => {
  jest.clearAllMocks();
  listeners.length = 0;
  jest.spyOn(device, 'onBackKey').mockImplementation((listener) => {
    listeners.unshift(listener);
    return () => listeners.splice(listeners.indexOf(listener), 1);
  });
});

const show = () => {
  const Root = createStackNavigator<Routes>();
  const App = createNativeStackNavigator<Routes>();
  const Main = createNativeStackNavigator<Routes>();
  const Assistant = createNativeStackNavigator<Routes>();

  const AssistantScreens = () => (
    <Assistant.Navigator>
      <Assistant.Screen component={Nothing} name="AssistantChat" />
    </Assistant.Navigator>
  );
  const MainScreens = () => (
    <Main.Navigator>
      <Main.Screen component={AssistantScreens} name="AssistantNavigator" />
    </Main.Navigator>
  );
  const AppScreens = () => (
    <App.Navigator screenOptions={{ headerLeft: renderBackButton }}>
      <App.Screen component={MainScreens} name="AppMain" />
      <App.Screen component={Nothing} name="AssistantVoice" />
      <App.Screen component={Nothing} name="Help" />
      <App.Screen
        component={Nothing}
        name="Settings"
        options={{ headerLeft: () => <MainNavBackButton onPress={onSettingsBack} /> }}
      />
    </App.Navigator>
  );

  const container = createRef<NavigationContainerRef<Routes>>();
  render(
    <NavigationContainer navigationInChildEnabled ref={container}>
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen component={AppScreens} name="App" />
      </Root.Navigator>
    </NavigationContainer>,
    { wrapper: ({ children }) => <ThemeProvider theme={defaultTheme}>{children}</ThemeProvider> },
  );
  return {
    open: (name: keyof Routes, params?: BackHandlerParams) =>
      act(() => container.current?.dispatch(CommonActions.navigate(name, params))),
    current: () => container.current?.getCurrentRoute(),
    root: () => container.current?.getRootState(),
  };
};

const press = () => fireEvent.press(screen.getAllByRole('button', { name: 'Go back' }).at(-1)!);
const pressKey = () =>
  act(() => {
    listeners.some((listener) => listener());
  });

test('goes back one screen, and leaves the phone’s key to do the same', () => {
  const { open, current } = show();
  open('Help');
  pressKey();
  expect(current()?.name).toBe('Help');
  press();
  expect(current()?.name).toBe('AssistantChat');
});

test('above the voice conversation it leads to the chat, in a new App route', () => {
  const { open, current, root } = show();
  const before = root()?.routes;
  open('AssistantVoice');
  open('Help');
  press();

  expect(current()).toMatchObject({ name: RouteName.AssistantChat, params: { showVoiceFeedbackNotification: true } });
  expect(root()?.routes).toEqual([expect.objectContaining({ name: RouteName.App })]);
  expect(root()?.routes[0]?.key).not.toBe(before?.[0]?.key);
});

test('the opener’s way back comes before the header’s own, for the phone’s key too', () => {
  const { open, current } = show();
  const backHandler = jest.fn();
  open('Settings', { backHandler });
  press();
  pressKey();
  expect(backHandler.mock.calls).toEqual([
    [expect.objectContaining({ goBack: expect.any(Function) })],
    [expect.objectContaining({ goBack: expect.any(Function) })],
  ]);
  expect(onSettingsBack).not.toHaveBeenCalled();
  expect(current()?.name).toBe('Settings');
});

test('a screen underneath does not take the key', () => {
  const { open } = show();
  open('Settings');
  pressKey();
  expect(onSettingsBack.mock.calls).toEqual([[]]);
  open('Help');
  pressKey();
  expect(onSettingsBack).toHaveBeenCalledTimes(1);
});
