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

export const getError = (message: string | undefined): Errors | undefined =>
  Object.values(Errors).find((code) => code === message);
