import { createLateClient, inTurn } from './lateClient';
import { createCrashReports } from './sentry';

const withSentry = createLateClient(() => inTurn(() => import('./sentryClient')));

/** What fails before the client is there. Afterwards it hears such things by itself. */
const followEarlyFailures = (report: (error: unknown) => void) => {
  const onError = ({ error }: ErrorEvent) => report(error);
  const onRejection = ({ reason }: PromiseRejectionEvent) => report(reason);
  globalThis.addEventListener?.('error', onError);
  globalThis.addEventListener?.('unhandledrejection', onRejection);
  return () => {
    globalThis.removeEventListener?.('error', onError);
    globalThis.removeEventListener?.('unhandledrejection', onRejection);
  };
};

const late = createCrashReports((use) => void withSentry(use).catch(() => undefined));

export const crashReports: typeof late = {
  ...late,
  start(options) {
    const stop = followEarlyFailures((error) => late.captureException(error));
    late.start(options);
    void withSentry(stop).catch(() => undefined);
  },
};
