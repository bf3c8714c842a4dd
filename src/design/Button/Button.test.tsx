import { render, screen, userEvent } from '@testing-library/react-native';

import { defaultTheme, ThemeProvider } from '../theme';
import { Button } from '.';

test('ignores presses on a button while it is loading', async () => {
  const onPress = jest.fn();
  const button = (isSaving: boolean) => (
    <ThemeProvider theme={defaultTheme}>
      <Button loading={isSaving} onPress={onPress} title="Save" />
    </ThemeProvider>
  );
  const user = userEvent.setup();
  render(button(true));
  await user.press(screen.getByRole('button', { name: 'Save', busy: true, disabled: false }));
  expect(onPress).not.toHaveBeenCalled();

  screen.rerender(button(false));
  await user.press(screen.getByRole('button', { name: 'Save', busy: false, disabled: false }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
