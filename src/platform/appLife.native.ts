import { AppState, type AppStateStatus } from 'react-native';

import type { AppLife } from './contract';
import { createLive } from './live';

const translate = (status: AppStateStatus) => (status === 'active' || status === 'inactive' ? status : 'background');

export const appLife: AppLife = createLive(
  () => translate(AppState.currentState),
  (set) => void AppState.addEventListener('change', (status) => set(translate(status))),
);
