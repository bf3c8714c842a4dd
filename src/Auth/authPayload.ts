/** The codes that the server puts into its errors. */
export const Errors = {
  InternalServerError: 'InternalServerError',
  ServerError: 'ServerError',
  UnrecognisedSubdomain: 'UnrecognisedSubdomain',
  InvalidCredentialsError: 'InvalidCredentialsError',
  AccountLockedError: 'AccountLockedError',
  NotFoundError: 'NotFoundError',
  Error: 'Error',
  InvalidCustomerIdentifier: 'InvalidCustomerIdentifier',
  InvalidArgumentError: 'InvalidArgumentError',
  RateLimitError: 'RateLimitError',
  TokenExpiredError: 'TokenExpiredError',
  UnauthorizedError: 'UnauthorizedError',
  FileExceedsMaxSize: 'FileExceedsMaxSize',
} as const;

export type Errors = (typeof Errors)[keyof typeof Errors];

export enum AuthStatus {
  ERROR,
  SUCCESS,
}

interface SignInRecord {
  id: string | null;
  token: string | null;
}

type AuthFailure = { status: AuthStatus.ERROR; error: Errors };

/** How a sign-in ended. */
export type AuthPayload<Record extends SignInRecord = SignInRecord> =
  (Omit<Record, 'id' | 'token'> & { status: AuthStatus.SUCCESS; id: string; token: string }) | AuthFailure;

export const createFailure = (error: Errors): AuthFailure => ({ status: AuthStatus.ERROR, error });

/** Without both an id and a token nobody is signed in. */
export const getAuthPayload = <Record extends SignInRecord>(record: Record | null | undefined): AuthPayload<Record> => {
  if (!record) return createFailure(Errors.ServerError);
  const { id, token, ...rest } = record;
  return id === null || token === null
    ? createFailure(Errors.ServerError)
    : { ...rest, id, token, status: AuthStatus.SUCCESS };
};
