import { AppState, type AppStateStatus } from 'react-native';

import type { AppLifecycleState } from './contract';
import { createObservableValue } from './live';

const translate = (status: AppStateStatus) => (status === 'active' || status === 'inactive' ? status : 'background');

export const appLifecycleState: AppLifecycleState = createObservableValue(
  () => translate(AppState.currentState),
  (set) => void AppState.addEventListener('change', (status) => set(translate(status))),
);
