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

/** How a sign-in ended. */
export type AuthPayload<Record extends SignInRecord = SignInRecord> =
  | (Omit<Record, 'id' | 'token'> & { status: AuthStatus.SUCCESS; id: string; token: string })
  | AuthFailure;

export const createFailure = (error: Errors): AuthFailure => ({ status: AuthStatus.ERROR, error });

/** Without both an id and a token nobody is signed in. */
export const getAuthPayload = <Record extends SignInRecord>(record: Record | null | undefined): AuthPayload<Record> => {
  if (!record) return createFailure(Errors.ServerError);
  const { id, token, ...rest } = record;
  return id && token ? { ...rest, id, token, status: AuthStatus.SUCCESS } : createFailure(Errors.ServerError);
};
