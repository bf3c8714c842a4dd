import { Errors } from '@/Services';

export type LoginErrorKey =
  | 'login.errors.invalid_credentials'
  | 'login.errors.account_locked'
  | 'login.errors.not_found'
  | 'login.errors.default';

const texts: Partial<Record<string, LoginErrorKey>> = {
  [Errors.InvalidCredentialsError]: 'login.errors.invalid_credentials',
  [Errors.AccountLockedError]: 'login.errors.account_locked',
};

/** Which text tells why a sign-in was refused. */
export const handleLoginError = (error: string): LoginErrorKey => texts[error] ?? 'login.errors.default';
