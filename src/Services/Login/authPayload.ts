import { Errors } from '../Errors/errors';

export enum AuthStatus {
  ERROR,
  SUCCESS,
}

interface SignInRecord {
  id: string | null;
  token: string | null;
}

type AuthFailure = { status: AuthStatus.ERROR; error: Errors };

export type AuthPayload<Record extends SignInRecord = SignInRecord> =
  | (Omit<Record, 'id' | 'token'> & { status: AuthStatus.SUCCESS; id: string; token: string })
  | AuthFailure;

export const createAuthFailure = (error: Errors): AuthFailure => ({ status: AuthStatus.ERROR, error });

/** Converts the response to a sign-in request. A response without an ID or a token counts as a failed sign-in. */
export const getAuthPayload = <Record extends SignInRecord>(record: Record | null | undefined): AuthPayload<Record> => {
  if (!record) return createAuthFailure(Errors.ServerError);
  const { id, token, ...rest } = record;
  return id && token ? { ...rest, id, token, status: AuthStatus.SUCCESS } : createAuthFailure(Errors.ServerError);
};
