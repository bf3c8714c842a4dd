import { CombinedGraphQLErrors, ServerError } from '@apollo/client/errors';

export interface ServiceErrorAnswer {
  message?: string;
  /** The service puts its code there too. */
  name?: string;
}

/** The status of an answer that never became data. */
export const getStatusCode = (error: unknown): number | undefined =>
  typeof error === 'object' && error !== null && 'statusCode' in error && typeof error.statusCode === 'number'
    ? error.statusCode
    : undefined;

export const isErrorList = (value: unknown): value is readonly ServiceErrorAnswer[] =>
  Array.isArray(value) && value.every((error) => typeof error === 'object' && error !== null);

const readErrors = (bodyText: string): readonly ServiceErrorAnswer[] => {
  try {
    const body: { errors?: unknown } | null = JSON.parse(bodyText);
    return isErrorList(body?.errors) ? body.errors : [];
  } catch {
    return [];
  }
};

/** What the service said, also in an answer with an error's status. Nothing when it never answered. */
export const getServiceErrors = (error: unknown): readonly ServiceErrorAnswer[] => {
  if (CombinedGraphQLErrors.is(error)) return error.errors;
  return ServerError.is(error) ? readErrors(error.bodyText) : [];
};

/** An operation that took too long. It passes for the answer 408, by which screens tell it from other failures. */
export class TimeoutError extends Error {
  override name = 'TimeoutError';
  readonly statusCode = 408;

  constructor(limit: number) {
    super(`No answer came within ${limit} ms.`);
  }
}
