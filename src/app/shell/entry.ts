import { registerRootComponent } from 'expo';

import { pushMessages } from '@/platform/pushMessages';

import { App } from './App';
import { initializeLogging } from '@/app/logging';
import { handleBackgroundMessage } from '@/app/notifications/handleBackgroundMessage';
import { track } from '@/app/tracking/track';

initializeLogging({ onFatalReport: () => track('Application Crashed') });

// A phone starts the app without any screen to run this.
pushMessages.handleInBackground(handleBackgroundMessage);

registerRootComponent(App);
