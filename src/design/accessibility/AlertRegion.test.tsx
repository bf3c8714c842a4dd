import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { device } from '@/platform/device';

import { AlertRegion } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('announces an alert again when more of its text has loaded', () => {
  const announce = jest.spyOn(device, 'announce').mockReturnValue();
  const getAlertText = jest.spyOn(device, 'getAlertText').mockReturnValue('You aren’t alone');
  render(
    <AlertRegion testID="alert">
      <Text>You aren’t alone</Text>
    </AlertRegion>,
  );
  act(() => jest.advanceTimersByTime(300));
  getAlertText.mockReturnValue('You aren’t alone\nCall 999');
  fireEvent(screen.getByTestId('alert'), 'layout');
  act(() => jest.advanceTimersByTime(300));
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['You aren’t alone', 'You aren’t alone\nCall 999']);
});
