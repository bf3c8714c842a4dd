import { getAuthErrorMessage } from './getAuthErrorMessage';

test.each([
  ['EMAIL_VERIFICATION_REQUIRED', 'EMAIL_VERIFICATION_REQUIRED'],
  ['EMAIL_VERIFICATION_REQUIRED, ACCESS_REVOKED', 'ACCESS_REVOKED'],
  ['The person closed the page.', 'COULD_NOT_PARSE_ERROR'],
])('the failure "%s" is taken for %s', (message, code) => {
  expect(getAuthErrorMessage({ message }).code).toBe(code);
});
