import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { logException } from '@/app/logging';
import { getIsAuthenticated } from '@/Auth/getIsAuthenticated';
import { logout, LogoutReason } from '@/Auth/logout/logout';
import { waitForTokenChange } from '@/Auth/tokenChange';

import { getServiceErrors, type ServiceErrorAnswer } from '../errors';
import { getAccessTokenHeader } from './getAccessTokenHeader';

const REFUSALS = ['Unauthorized', 'Access token expired'];

export const isInvalidTokenError = (errors: readonly ServiceErrorAnswer[] = []): boolean =>
  errors.some(({ message }) => REFUSALS.some((text) => message?.includes(text)));

/** What was sent before the token changed may be refused after it, which says nothing of the new one. */
const hadPresentToken = async (operation: ApolloLink.Operation) => {
  await waitForTokenChange();
  const { headers = {} } = operation.getContext();
  return Object.entries(await getAccessTokenHeader()).every(([name, token]) => headers[name] === token);
};

const handleInvalidTokenError = async (operation: ApolloLink.Operation, errors: readonly ServiceErrorAnswer[] = []) => {
  if (isInvalidTokenError(errors) && (await hadPresentToken(operation)) && getIsAuthenticated()) {
    await logout({ logOutReason: LogoutReason.INVALID_TOKEN, logOutForced: true });
  }
};

/** Signs out whoever's token the service refuses. */
const invalidTokenLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap({
      next: ({ errors }) => void handleInvalidTokenError(operation, errors).catch(logException),
      error: (error: unknown) => void handleInvalidTokenError(operation, getServiceErrors(error)).catch(logException),
    }),
  ),
);

export default invalidTokenLink;
