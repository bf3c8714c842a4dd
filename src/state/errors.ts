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

/** For an answer that says no in its data. */
export class RefusedError extends Error {
  override name = 'RefusedError';
}

/** For an answer that says whether the service did it. One that doesn't say so leaves it open. */
export const expectDone = (isDone: boolean | null | undefined): true => {
  if (isDone === false) throw new RefusedError('The service has refused it.');
  if (!isDone) throw new Error('The service has not said whether it did it.');
  return true;
};

/** Whether it comes from a gateway in front of the service, which may still do what it was told. */
export const isLostAnswer = (status: number) => [408, 502, 504].includes(status);

/** Whether the service has said no. Any other failure leaves open what has become of a change. */
export const isRefused = (error: unknown): boolean => {
  // What has data was done, and only the answer is incomplete.
  if (CombinedGraphQLErrors.is(error)) return Object.values(error.data ?? {}).every((field) => field === null);
  // With 500 and above it speaks of itself, not of what it was told.
  return (
    error instanceof RefusedError ||
    (ServerError.is(error) && error.statusCode < 500 && !isLostAnswer(error.statusCode))
  );
};

/** Whether the service itself has answered, so that it isn't at it any more. */
export const isAnswered = (error: unknown): boolean =>
  isRefused(error) || CombinedGraphQLErrors.is(error) || (ServerError.is(error) && !isLostAnswer(error.statusCode));
