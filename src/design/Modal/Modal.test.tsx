import { render, screen, userEvent } from '@testing-library/react-native';

import { translationsReady } from '@/localisation/i18n';

import { defaultTheme, ThemeProvider } from '../theme';
import Modal, { ErrorModal, ModalContent, ModalTitle } from '.';

beforeAll(() => translationsReady);

const onClose = jest.fn();
const onDismiss = jest.fn();

const withDialog = (open: boolean) => (
  <ThemeProvider theme={defaultTheme}>
    <Modal closeHeader onClose={onClose} onDismiss={onDismiss} open={open}>
      <ModalContent>
        <ModalTitle>Clear this chat?</ModalTitle>
      </ModalContent>
    </Modal>
  </ThemeProvider>
);

beforeEach(() => jest.clearAllMocks());

test('keeps a dialog open until its parent closes it', async () => {
  const user = userEvent.setup();
  const { rerender } = render(withDialog(true));

  await user.press(screen.getByText('Clear this chat?'));
  expect(onClose).not.toHaveBeenCalled();
  await user.press(screen.getByTestId('modalBackground', { includeHiddenElements: true }));
  await user.press(screen.getByRole('button', { name: 'Close' }));
  expect(onClose.mock.calls).toEqual([[{ actionMethod: 'clickOutside' }], [{ actionMethod: 'close' }]]);
  expect(screen.getByText('Clear this chat?')).toBeOnTheScreen();
  expect(onDismiss).not.toHaveBeenCalled();

  rerender(withDialog(false));
  expect(screen.queryByText('Clear this chat?')).toBeNull();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('doesn’t call an open dialog’s onDismiss when its screen unmounts', () => {
  render(withDialog(true)).unmount();
  expect(onDismiss).not.toHaveBeenCalled();
});

test('shows a default title in an error dialog without a title', () => {
  render(
    <ThemeProvider theme={defaultTheme}>
      <ErrorModal onCloseModal={onClose} show subtitle="" title={null} />
    </ThemeProvider>,
  );
  expect(screen.getByText("Something's not working")).toBeOnTheScreen();
  expect(screen.queryByText('Please try again later')).toBeNull();
});
