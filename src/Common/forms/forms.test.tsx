import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Formik } from 'formik';

import { defaultTheme, ThemeProvider } from '@/design/theme';
import { translationsReady } from '@/localisation/i18n';

import { Checkbox, handleBlur, handleInputChange, TextInput } from '.';

beforeAll(() => translationsReady);

const nothing = () => undefined;

test('a bound field is judged by its new value, and by the old one only when it was left', async () => {
  render(
    <ThemeProvider theme={defaultTheme}>
      <Formik
        initialValues={{ name: '' }}
        onSubmit={nothing}
        validate={({ name }) => (name.length < 3 ? { name: `"${name}" is short` } : {})}
      >
        {({ values, errors, touched, setFieldValue, setFieldTouched }) => (
          <TextInput
            error={touched.name ? errors.name : undefined}
            label="Name"
            onBlur={handleBlur('name', setFieldTouched)}
            onChangeText={handleInputChange('name', setFieldValue, setFieldTouched)}
            value={values.name}
          />
        )}
      </Formik>
    </ThemeProvider>,
  );
  const field = screen.getByLabelText('Name');

  await act(() => fireEvent(field, 'blur'));
  expect(screen.getByText('"" is short')).toBeOnTheScreen();
  await act(() => fireEvent.changeText(field, 'Ma'));
  expect(screen.getByText('"Ma" is short')).toBeOnTheScreen();
  await act(() => fireEvent.changeText(field, 'Maya'));
  expect(screen.queryByText(/is short/)).toBeNull();
});

test('a password field keeps its error back until it is left, and tells when it shows its text', async () => {
  const onTogglePasswordVisibility = jest.fn();
  render(
    <ThemeProvider theme={defaultTheme}>
      <TextInput
        error="Too short"
        label="Password"
        onBlur={nothing}
        onTogglePasswordVisibility={onTogglePasswordVisibility}
        secureTextEntry
        validateOnBlur
      />
    </ThemeProvider>,
  );
  const field = screen.getByLabelText('Password');
  expect(screen.queryByText('Too short')).toBeNull();
  fireEvent(field, 'blur');
  expect(screen.getByText('Too short')).toBeOnTheScreen();

  const user = userEvent.setup();
  await user.press(screen.getByRole('radio', { name: 'show password', checked: false }));
  expect(field.props.secureTextEntry).toBe(false);
  await user.press(screen.getByRole('radio', { name: 'hide password', checked: true }));
  expect(field.props.secureTextEntry).toBe(true);
  expect(onTogglePasswordVisibility.mock.calls).toEqual([[true], [false]]);
});

test('a checkbox only reports', async () => {
  const onPress = jest.fn();
  render(
    <ThemeProvider theme={defaultTheme}>
      <Checkbox accessibilityLabel="I agree" onPress={onPress} />
    </ThemeProvider>,
  );
  const box = screen.getByRole('checkbox', { name: 'I agree' });
  await userEvent.setup().press(box);
  expect(onPress.mock.calls).toEqual([[true]]);
  expect(box).not.toBeChecked();
});
