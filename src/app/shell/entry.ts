import { registerRootComponent } from 'expo';

import { initializeLogging } from '@/app/logging';
import { handleBackgroundMessage } from '@/app/notifications';
import { track } from '@/app/tracking/track';
import { pushMessages } from '@/platform/pushMessages';
import { restart } from '@/platform/restart';

import { App } from './App';

initializeLogging({ onFatalReport: () => track('Application Crashed') });

// Saves the phone’s time zone immediately, because the JavaScript engine reads it only once, when the engine starts. A
// push message can start the engine in the background, and the phone may change its time zone before a screen opens.
restart.saveInitialTimeZone();

// Registers the handler before the first render, because a phone may start the app for a push message without rendering
// anything.
pushMessages.setBackgroundHandler(handleBackgroundMessage);

registerRootComponent(App);
