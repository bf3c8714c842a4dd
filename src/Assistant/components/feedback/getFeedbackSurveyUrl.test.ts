import { getFeedbackSurveyUrl } from './getFeedbackSurveyUrl';

const form = 'https://surveys.example/voice';
const unknown = { id: 'u-1', locationData: null, organisation: null, userType: null };

test('omits missing user data from the URL of a feedback survey', () => {
  expect(getFeedbackSurveyUrl(form, null)).toBe(form);
  expect(getFeedbackSurveyUrl(form, unknown)).toBe(`${form}#user_id=u-1`);
  const user = {
    id: 'u-1',
    locationData: { name: 'São Tomé & Príncipe' },
    organisation: { subDomain: 'harbourpine' },
    userType: { name: '' },
  };
  expect(getFeedbackSurveyUrl(form, user)).toBe(
    `${form}#user_id=u-1&domain=harbourpine&country=S%C3%A3o%20Tom%C3%A9%20%26%20Pr%C3%ADncipe`,
  );
});
