import { registerRootComponent } from 'expo';

import { initializeLogging } from '@/app/logging';
import { handleBackgroundMessage } from '@/app/notifications';
import { track } from '@/app/tracking/track';
import { pushMessages } from '@/platform/pushMessages';
import { restart } from '@/platform/restart';

import { App } from './App';

initializeLogging({ onFatalReport: () => track('Application Crashed') });

// The JavaScript engine keeps the time zone of its start. A push message can start the engine long before the first
// screen opens, so that screen would save the time zone too late.
restart.saveInitialTimeZone();

// Registers the handler before the first render, because a phone may start the app for a push message without rendering
// anything.
pushMessages.setBackgroundHandler(handleBackgroundMessage);

registerRootComponent(App);
