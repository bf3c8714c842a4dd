import type { HTTPValidationError, ValidationError } from '../__generated__/client/models';

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

export const isValidationError = (value: unknown): value is ValidationError =>
  isRecord(value) &&
  Array.isArray(value.loc) &&
  value.loc.every((step) => typeof step === 'string' || typeof step === 'number') &&
  typeof value.msg === 'string' &&
  typeof value.type === 'string';

export const isHTTPValidationError = (value: unknown): value is HTTPValidationError =>
  isRecord(value) && Array.isArray(value.detail) && value.detail.every(isValidationError);
