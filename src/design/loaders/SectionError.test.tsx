import { fireEvent, render, screen } from '@testing-library/react-native';

import { translationsReady } from '@/localisation/i18n';

import { defaultTheme, ThemeProvider } from '../theme';
import { SectionError } from './SectionError';

test('trying again passes nothing on: the callers refetch, and would send the press as variables', async () => {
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
