import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { getIsAuthenticated } from '@/Auth/getIsAuthenticated';
import { logout, LogoutReason } from '@/Auth/logout/logout';

import { getServiceErrors, type ServiceErrorAnswer } from '../errors';

const REFUSALS = ['Unauthorized', 'Access token expired'];

export const isInvalidTokenError = (errors: readonly ServiceErrorAnswer[] = []): boolean =>
  errors.some(({ message }) => REFUSALS.some((text) => message?.includes(text)));

export const handleInvalidTokenError = async (errors: readonly ServiceErrorAnswer[]): Promise<void> => {
  if (isInvalidTokenError(errors) && getIsAuthenticated()) {
    void logout({ logOutReason: LogoutReason.INVALID_TOKEN, logOutForced: true });
  }
};

/** Signs out whoever's token the service refuses. */
const invalidTokenLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap({
      next: ({ errors }) => void handleInvalidTokenError(errors ?? []),
      error: (error: unknown) => void handleInvalidTokenError(getServiceErrors(error)),
    }),
  ),
);

export default invalidTokenLink;
