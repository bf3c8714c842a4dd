import { fireEvent, render, screen } from '@testing-library/react-native';

import { translationsReady } from '@/localisation/i18n';

import { defaultTheme, ThemeProvider } from '../theme';
import { SectionError } from './SectionError';

test('retries a failed section when the user presses “Try again”', async () => {
  await translationsReady;
  const onRetry = jest.fn();
  render(
    <ThemeProvider theme={defaultTheme}>
      <SectionError onRetry={onRetry} />
    </ThemeProvider>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }), 'the press');
  expect(onRetry.mock.calls).toEqual([[]]);
});
