import { crashReports } from '@/platform/crashReports';

export const IDENTIFICATION_ERROR_MESSAGE = 'Failed to Identify Braze User';
export const SET_SDK_AUTH_ERROR_MESSAGE = 'Failed to set a Braze SDK authentication Signature';
export const SDK_AUTH_ERROR_MESSAGE = (code: string) => `Failed to authenticate Braze SDK request. Error Code: ${code}`;

export class BrazeIdentityError extends Error {
  override name = 'BrazeIdentityError';

  constructor(
    message: string,
    readonly originalError?: unknown,
  ) {
    super(message);
  }
}

export const captureBrazeException = (error: BrazeIdentityError): void =>
  crashReports.captureException(error, {
    tags: { feature: 'braze' },
    extra: error.originalError ? { 'original error': error.originalError } : {},
  });
