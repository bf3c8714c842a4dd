import type { ApolloClient } from '@apollo/client';

import { logDevOnly, logDevOnlyWarning } from '@/app/logging';
import { getIsAuthenticated } from '@/Auth/getIsAuthenticated';
import { customerMessaging } from '@/platform/customerMessaging';
import { getServiceErrors } from '@/state/errors';
import { isInvalidTokenError } from '@/state/links/invalidTokenLink';

import {
  BrazeIdentityError,
  captureBrazeException,
  SDK_AUTH_ERROR_MESSAGE,
  SET_SDK_AUTH_ERROR_MESSAGE,
} from './BrazeIdentityError';
import { brazeSdkAuthentication } from './brazeSdkAuthentication';

type AuthenticationErrorEvent = Parameters<Parameters<typeof customerMessaging.onSignatureRefused>[0]>[0];

/** Refusals that a fresh signature mends. */
const expectedCodes: Record<string, string> = {
  22: 'Braze authentication token exipired, attempting to retrieve a new braze auth token',
  28: 'Braze user id mismatched. Will re-authenticate braze',
};

const reportRefusal = ({ error_code, reason }: AuthenticationErrorEvent) => {
  const expected = expectedCodes[error_code];
  if (expected) logDevOnly(expected);
  // Nothing else of the event: it may carry the signature.
  else captureBrazeException(new BrazeIdentityError(SDK_AUTH_ERROR_MESSAGE(error_code), { error_code, reason }));
};

const renewSignature = async (client: ApolloClient) => {
  const { data } = await brazeSdkAuthentication(client);
  const signature = data?.brazeSdkAuthentication?.brazeJWT;
  if (!signature) throw new Error('The service gave no signature.');
  customerMessaging.setSignature(signature);
};

/** Gives the messaging service a fresh signature when it refuses the one it has. The handler never throws. */
export const sdkAuthenticationErrorCallback =
  (client: ApolloClient) =>
  async (event: AuthenticationErrorEvent): Promise<void> => {
    logDevOnly('Braze sdkAuthenticationError triggered');
    try {
      reportRefusal(event);
      if (getIsAuthenticated()) {
        logDevOnly('Retry to retrieve a fresh Braze Auth JWT');
        await renewSignature(client);
      } else {
        logDevOnlyWarning('Unauthorized to retrieve a fresh Braze Auth JWT');
      }
    } catch (error) {
      if (isInvalidTokenError(getServiceErrors(error))) {
        logDevOnlyWarning('Invalid app token, unauthorized to retrieve a fresh Braze Auth JWT');
      } else {
        captureBrazeException(new BrazeIdentityError(SET_SDK_AUTH_ERROR_MESSAGE, error));
      }
    }
  };

export const initializeBraze = (client: ApolloClient): void => {
  logDevOnly('Initializing Braze');
  const handle = sdkAuthenticationErrorCallback(client);
  customerMessaging.onSignatureRefused((event) => void handle(event));
};
