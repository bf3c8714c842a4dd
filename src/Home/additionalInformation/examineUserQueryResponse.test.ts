import { examineUserQueryResponse } from './examineUserQueryResponse';

const lacking = {
  id: '1',
  location: null,
  department: null,
  group: { groupId: 'group', locations: [{ id: 'leeds' }], departments: [null] },
  explicitPrivacyConsentGiven: null,
  authenticationMethod: 'SSO',
  features: ['DEPARTMENT_LOCATION_SELECTION' as const],
};

test.each([
  ['both after single sign-on', {}, true, true],
  ['nothing after a sign-in by password', { authenticationMethod: null }, false, false],
  ['nothing without an organisation', { group: null }, false, false],
  ['consent unless it says "true"', { explicitPrivacyConsentGiven: { value: 'TRUE' } }, true, true],
  ['no consent that was given', { explicitPrivacyConsentGiven: { value: 'true' } }, true, false],
  ['no department where there is none to choose', { location: { value: 'Leeds' } }, false, true],
  ['no details where nobody may choose', { features: [] }, false, true],
])('asks for %s', (_what, change, details, consent) => {
  const data = { user: { ...lacking, ...change } };
  expect(examineUserQueryResponse({ loading: false, data })).toMatchObject({
    userNeedsAdditionalWorkDetails: details,
    userNeedsExplicitPrivacyConsent: consent,
  });
  expect(examineUserQueryResponse({ loading: true, data })).toMatchObject({
    userNeedsAdditionalWorkDetails: false,
    userNeedsExplicitPrivacyConsent: false,
  });
});
