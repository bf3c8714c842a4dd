import { AudioSession as SystemSession } from '@livekit/react-native';

import type { AudioSession } from './contract';

export const audioSession: AudioSession = {
  start: SystemSession.startAudioSession,
  stop: SystemSession.stopAudioSession,
};
