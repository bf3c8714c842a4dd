/** The surveys are in English, and so is whoever reads the answers. */
export const hasFeedbackSurveys = (locale: string) => ['en-GB', 'en-AU', 'en-US'].includes(locale);
