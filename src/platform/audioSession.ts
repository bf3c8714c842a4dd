import { reportToLocalBackend } from './backendDevice';
import type { AudioSession } from './contract';

export const audioSession: AudioSession = {
  start: () => reportToLocalBackend('audioSession', 'start'),
  stop: () => reportToLocalBackend('audioSession', 'stop'),
};
