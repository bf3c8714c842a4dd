import { getAuthErrorMessage } from './getAuthErrorMessage';

test.each([
  ['EMAIL_VERIFICATION_REQUIRED', 'EMAIL_VERIFICATION_REQUIRED'],
  ['EMAIL_VERIFICATION_REQUIRED, ACCESS_REVOKED', 'ACCESS_REVOKED'],
  ['The person closed the page.', 'COULD_NOT_PARSE_ERROR'],
])('reads the SSO error message "%s" as the error code %s', (message, code) => {
  expect(getAuthErrorMessage({ message }).code).toBe(code);
});
