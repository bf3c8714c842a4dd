import type { ResultOf } from 'gql.tada';

import type { USER_FEEDBACK_QUERY } from './userFeedbackQuery';

type User = ResultOf<typeof USER_FEEDBACK_QUERY>['user'];

/** Adds the user's data to the survey's URL. The survey reads known answers from the URL fragment. */
export const getFeedbackSurveyUrl = (surveyUrl: string, user?: User) => {
  if (!user) return surveyUrl;
  const answers = Object.entries({
    user_id: user.id,
    domain: user.organisation?.subDomain,
    country: user.locationData?.name,
    usertype: user.userType?.name,
  });
  const pairs = answers.flatMap(([name, value]) => (value ? [`${name}=${encodeURIComponent(value)}`] : []));
  return `${surveyUrl}#${pairs.join('&')}`;
};
