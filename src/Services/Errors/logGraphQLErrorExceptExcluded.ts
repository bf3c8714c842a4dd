import { logException } from '@/app/logging';
import { getServiceErrors } from '@/state/errors';

import { Errors } from './errors';

/** They tell of the session or of the service's own trouble, which is known where it happens. */
const EXCLUDED: readonly (string | undefined)[] = [
  Errors.UnauthorizedError,
  Errors.TokenExpiredError,
  Errors.InternalServerError,
];

/** Reports what the service found wrong with a request. A failed connection is nobody's fault. */
export const logGraphQLErrorExceptExcluded = (error: unknown): void => {
  const [first] = getServiceErrors(error);
  if (first && !EXCLUDED.includes(first.message)) logException(error);
};
