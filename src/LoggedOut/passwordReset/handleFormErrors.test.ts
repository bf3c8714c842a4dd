import { handleFormErrors } from './handleFormErrors';

const required = 'reset_password.form_fields.required_message';
const different = 'reset_password.confirm_password_field.invalid_message';
const weak = 'reset_password.new_password_field.invalid_message';
const long = 'Aa1!'.repeat(6);

test.each([
  ['   ', '', { newPassword: required, confirmPassword: required }],
  ['weak', '', { confirmPassword: required }],
  ['weak', 'other', { confirmPassword: different }],
  ['lowercase', 'lowercase', { newPassword: weak }],
  [`${long}x`, `${long}x`, { newPassword: weak }],
  [long, long, {}],
])('validates the new password "%s" with the confirmation "%s"', (newPassword, confirmPassword, errors) => {
  const t = (key: string) => key.replace('logged_out:', '');
  expect(handleFormErrors({ newPassword, confirmPassword }, t)).toEqual(errors);
});
