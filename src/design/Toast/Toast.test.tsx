import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { defaultTheme, ThemeProvider } from '../theme';
import Toast, { showToast } from '.';

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <ThemeProvider theme={defaultTheme}>
      <Toast />
    </ThemeProvider>,
  );
});

afterEach(() => jest.useRealTimers());

const show = (request: Parameters<typeof showToast>[0]) => act(() => showToast(request));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test('hides a toast after its visibility time', () => {
  const [onShow, onHide] = [jest.fn(), jest.fn()];
  show({ text: 'Session added', onShow, onHide });
  expect(onShow).toHaveBeenCalledTimes(1);
  wait(2400);
  expect(screen.getByText('Session added')).toBeOnTheScreen();
  expect(onHide).not.toHaveBeenCalled();

  show({ text: 'Session cancelled' });
  expect(screen.queryByText('Session added')).toBeNull();
  expect(onHide).toHaveBeenCalledTimes(1);
  wait(2400);
  expect(screen.getByText('Session cancelled')).toBeOnTheScreen();
  wait(1000);
  expect(screen.queryByText('Session cancelled')).toBeNull();
});

test('keeps a toast without autoHide visible until the user presses it', () => {
  const onPress = jest.fn();
  show({ text: 'Share feedback', autoHide: false, onPress });
  wait(60_000);
  fireEvent.press(screen.getByText('Share feedback'));
  expect(onPress).toHaveBeenCalledTimes(1);
  wait(1000);
  expect(screen.queryByText('Share feedback')).toBeNull();
});
