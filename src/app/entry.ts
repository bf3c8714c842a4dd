import { registerRootComponent } from 'expo';

import { pushMessages } from '@/platform/pushMessages';

import { App } from './App';
import { initializeLogging } from './logging';
import { handleBackgroundMessage } from './notifications/handleBackgroundMessage';
import { track } from './tracking/track';

initializeLogging({ onFatalReport: () => track('Application Crashed') });

// A phone starts the app without any screen to run this.
pushMessages.handleInBackground(handleBackgroundMessage);

registerRootComponent(App);
