import { CombinedGraphQLErrors } from '@apollo/client/errors';
import type { ResultOf, VariablesOf } from 'gql.tada';

import { client } from '@/state';

import { type AuthPayload, createFailure, Errors, getAuthPayload } from './authPayload';
import { LOGIN_MUTATION } from './loginMutation';

type SignInRecord = NonNullable<ResultOf<typeof LOGIN_MUTATION>['login']>;

const getLoginError = (error: unknown): Errors => {
  const message = CombinedGraphQLErrors.is(error) ? error.errors[0]?.message : undefined;
  return (
    [Errors.InvalidCredentialsError, Errors.AccountLockedError].find((code) => code === message) ?? Errors.ServerError
  );
};

/** Signs in by password. Never fails: what went wrong is in the result. */
export const login = async (variables: VariablesOf<typeof LOGIN_MUTATION>): Promise<AuthPayload<SignInRecord>> => {
  try {
    const { data } = await client.mutate({
      mutation: LOGIN_MUTATION,
      variables,
      // The answer carries the token, and the cache is stored in the clear.
      fetchPolicy: 'no-cache',
    });
    return getAuthPayload(data?.login);
  } catch (error) {
    return createFailure(getLoginError(error));
  }
};
