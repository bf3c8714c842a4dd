import type { ResultOf, VariablesOf } from 'gql.tada';

import { withProps } from '@/app/withProps';
import { client } from '@/state';
import { getServiceErrors } from '@/state/errors';

import { Errors } from '../Errors/errors';
import { type AuthPayload, createFailure, getAuthPayload } from './authPayload';
import { SIGN_IN_TIMEOUT } from './login';
import { LOGIN_WITH_TOKEN_MUTATION } from './documents';

type Result = ResultOf<typeof LOGIN_WITH_TOKEN_MUTATION>;
type Variables = VariablesOf<typeof LOGIN_WITH_TOKEN_MUTATION>;
type Mutate = (options: { variables: Variables }) => Promise<{ data?: Result | null }>;

/** The service puts this operation's code into the error's name. */
const getTokenError = (error: unknown): Errors => {
  const name = getServiceErrors(error)[0]?.name;
  return [Errors.InvalidCredentialsError, Errors.TokenExpiredError].find((code) => code === name) ?? Errors.ServerError;
};

/** Signs in with the token of a link. Never fails: what went wrong is in the result. */
export const loginWithToken = async (
  variables: Variables,
  mutate?: Mutate,
): Promise<AuthPayload<NonNullable<Result['loginWithToken']>>> => {
  if (!mutate) return createFailure(Errors.ServerError);
  try {
    const { data } = await mutate({ variables });
    return getAuthPayload(data?.loginWithToken);
  } catch (error) {
    return createFailure(getTokenError(error));
  }
};

const mutate: Mutate = ({ variables }) =>
  client.mutate({
    mutation: LOGIN_WITH_TOKEN_MUTATION,
    variables,
    // The answer carries the token, and the cache is stored in the clear.
    fetchPolicy: 'no-cache',
    context: { timeout: SIGN_IN_TIMEOUT },
  });

const added = { loginWithToken: (variables: Variables) => loginWithToken(variables, mutate) };

export const withLoginWithToken = withProps(() => added);
