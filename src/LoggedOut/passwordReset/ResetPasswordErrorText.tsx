import { FormError } from '../frame';

/** What the service refused, above the fields. */
export const ResetPasswordErrorText = FormError;
