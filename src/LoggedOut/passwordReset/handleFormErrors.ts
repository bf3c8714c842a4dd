import { isPasswordValid } from '@/design/inputs';

export interface NewPasswordValues {
  newPassword: string;
  confirmPassword: string;
}

type Translate = (
  key:
    | 'logged_out:reset_password.form_fields.required_message'
    | 'logged_out:reset_password.confirm_password_field.invalid_message'
    | 'logged_out:reset_password.new_password_field.invalid_message',
) => string;

export const isEmpty = (value?: string | null) => !value?.trim();

/** Validates a new password and its confirmation. Checks the password rules only if both texts are the same. */
export const handleFormErrors = (
  { newPassword, confirmPassword }: NewPasswordValues,
  t: Translate,
): Partial<NewPasswordValues> => {
  const required = t('logged_out:reset_password.form_fields.required_message');
  if (isEmpty(newPassword) || isEmpty(confirmPassword)) {
    return {
      ...(isEmpty(newPassword) && { newPassword: required }),
      ...(isEmpty(confirmPassword) && { confirmPassword: required }),
    };
  }
  if (newPassword !== confirmPassword) {
    return { confirmPassword: t('logged_out:reset_password.confirm_password_field.invalid_message') };
  }
  return isPasswordValid(newPassword)
    ? {}
    : { newPassword: t('logged_out:reset_password.new_password_field.invalid_message') };
};
