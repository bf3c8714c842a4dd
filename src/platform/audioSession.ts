import { tellBackend } from './backendDevice';
import type { AudioSession } from './contract';

export const audioSession: AudioSession = {
  start: () => tellBackend('audioSession', 'start'),
  stop: () => tellBackend('audioSession', 'stop'),
};
