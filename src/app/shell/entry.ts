import { registerRootComponent } from 'expo';

import { initializeLogging } from '@/app/logging';
import { handleBackgroundMessage } from '@/app/notifications';
import { track } from '@/app/tracking/track';
import { pushMessages } from '@/platform/pushMessages';

import { App } from './App';

initializeLogging({ onFatalReport: () => track('Application Crashed') });

// A phone starts the app without any screen to run this.
pushMessages.handleInBackground(handleBackgroundMessage);

registerRootComponent(App);
