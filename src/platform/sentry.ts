import type * as Sentry from '@sentry/react-native';

import type { CrashReports } from './contract';

type Client = Pick<typeof Sentry, 'captureException' | 'captureMessage' | 'init' | 'setUser'>;

/** Calls `callback` with the Sentry client: immediately on phones, and after the client has loaded in a browser. */
type CallWithSentry = (callback: (sentry: Client) => void) => void;

export const createCrashReports = (callWithSentry: CallWithSentry): CrashReports => ({
  start: ({ dsn, environment, ignoredErrors, maxTextLength, beforeReport }) =>
    callWithSentry(({ init }) =>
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
    callWithSentry(({ captureException }) => void captureException(error, translateContext(context))),
  captureMessage: (text, context) =>
    callWithSentry(({ captureMessage }) => void captureMessage(text, translateContext(context))),
  setUser: (user) => callWithSentry(({ setUser }) => setUser(user)),
});

const translateContext = ({ level, tags, extra }: Parameters<CrashReports['captureException']>[1] = {}) => ({
  ...(level && { level }),
  tags: { ...tags },
  extra: { ...extra },
});
