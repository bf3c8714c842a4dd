import { getUserLocale } from '@/localisation';

/** The surveys are in English, and so is whoever reads the answers. */
export const hasFeedbackSurveys = () => ['en-GB', 'en-AU', 'en-US'].includes(getUserLocale());
