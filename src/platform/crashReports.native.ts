import * as Sentry from '@sentry/react-native';

import { createCrashReports } from './sentry';

export const crashReports = createCrashReports((use) => use(Sentry));
