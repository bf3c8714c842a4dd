import type * as Sentry from '@sentry/react-native';

import type { CrashReports } from './contract';

type Client = Pick<typeof Sentry, 'captureException' | 'captureMessage' | 'init' | 'setUser'>;

/**
 * `withSentry` runs a function with the Sentry client: immediately on phones, and after the client has loaded in a
 * browser.
 */
export const createCrashReports = (withSentry: (runWithClient: (client: Client) => void) => void): CrashReports => ({
  start: ({ dsn, environment, ignoredErrors, maxTextLength, beforeReport }) =>
    withSentry(({ init }) =>
      init({
        dsn,
        environment,
        ignoreErrors: [...ignoredErrors],
        maxValueLength: maxTextLength,
        beforeSend(event) {
          beforeReport(event.level);
          return event;
        },
      }),
    ),
  captureException: (error, context) =>
    withSentry(({ captureException }) => void captureException(error, translateContext(context))),
  captureMessage: (text, context) =>
    withSentry(({ captureMessage }) => void captureMessage(text, translateContext(context))),
  setUser: (user) => withSentry(({ setUser }) => setUser(user)),
});

const translateContext = ({ level, tags, extra }: Parameters<CrashReports['captureException']>[1] = {}) => ({
  ...(level && { level }),
  tags: { ...tags },
  extra: { ...extra },
});
