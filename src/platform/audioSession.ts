import { reportNativeCallToLocalBackend } from './nativeSimulation';
import type { AudioSession } from './contract';

export const audioSession: AudioSession = {
  start: () => reportNativeCallToLocalBackend('audioSession', 'start'),
  stop: () => reportNativeCallToLocalBackend('audioSession', 'stop'),
};
