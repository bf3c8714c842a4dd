import { createObservableStore } from '@/app/createObservableStore';
import { logException } from '@/app/logging';
import { track } from '@/app/tracking/track';
import { QIRO_VOICE_WEBSOCKET_URL } from '@/env';
import { voiceCallRooms } from '@/platform/voiceCallRooms';
import type { VoiceCallExit } from '@/platform/contract';

import { addCaptionChunk, type CoachCaptions, emptyCaptions } from './captions';

const CAPTIONS_TOPIC = 'lk.transcription';

/** Remote procedures that the AI coach calls in the app during a voice call. */
const VoiceRpcMethod = {
  FINISHED_SPEECH: 'qiro.has_finished_speech',
  CLEAR_CAPTIONS: 'qiro.clear_captions',
} as const;

const leaveReasons: Record<VoiceCallExit, string> = { left: 'user_initiated', removed: 'inactivity', failed: 'error' };

const trackLeaveEvent = (exit: VoiceCallExit) => track('qiro-voice-leave', { reason: leaveReasons[exit] });

interface VoiceCallState {
  /** True once the AI coach has spoken. Until then, the user's microphone is off. */
  hasStarted: boolean;
  captions: CoachCaptions;
  exit: VoiceCallExit | null;
}

export const createVoiceCall = () => {
  const room = voiceCallRooms.createRoom();
  const { read, change, watch } = createObservableStore<VoiceCallState>({
    hasStarted: false,
    captions: emptyCaptions,
    exit: null,
  });

  const switchMicrophone = (on: boolean) =>
    room.setMicrophoneOn(on).catch((error: unknown) =>
      logException(error, {
        tags: { product: 'qiro', feature: 'qiro-voice', component: 'VoiceRoom', action: 'switch-microphone' },
      }),
    );

  const end = (exit: VoiceCallExit, reason?: string, cause?: unknown) => {
    if (read().exit) return;
    change(() => ({ exit }));
    trackLeaveEvent(exit);
    if (exit === 'left') return;
    logException(new Error('LiveKit voice room disconnected unexpectedly', { cause }), {
      tags: {
        product: 'qiro',
        feature: 'qiro-voice',
        component: 'VoiceRoom',
        disconnectReason: reason ?? 'unknown',
      },
      extra: { reason, roomState: room.connectionState.current(), participantIdentity: room.getParticipantId() },
    });
  };

  const changeCaptions = (getChanges: (captions: CoachCaptions) => Partial<CoachCaptions>) =>
    change(({ captions }) => ({ captions: { ...captions, ...getChanges(captions) } }));

  const showCaption = (chunk: string) => {
    changeCaptions((captions) => addCaptionChunk(captions, chunk));
    if (read().hasStarted) return;
    change(() => ({ hasStarted: true }));
    void switchMicrophone(true);
  };

  const readCaptions = async (chunks: AsyncIterable<string>, sender: string) => {
    for await (const chunk of chunks) {
      // The user's own words aren't shown, but they end the AI coach's current caption.
      if (sender === room.getParticipantId()) changeCaptions(() => ({ isCaptionComplete: true }));
      else showCaption(chunk);
    }
  };

  // The listeners are added before joining the voice call, so that the first words aren't lost.
  room.onExit(end);
  room.onMicrophonePublished(() => {
    if (!read().hasStarted) void switchMicrophone(false);
  });
  room.handleRemoteProcedure(VoiceRpcMethod.FINISHED_SPEECH, async () => {
    changeCaptions(() => ({ isCoachSpeaking: false }));
    return 'OK';
  });
  room.handleRemoteProcedure(VoiceRpcMethod.CLEAR_CAPTIONS, async () => {
    changeCaptions(() => ({ isCaptionComplete: true }));
    return 'OK';
  });
  room.onTextStream(CAPTIONS_TOPIC, (chunks, sender) => {
    // The stream of captions fails if the voice call ends while the AI coach is speaking. This isn't an error.
    readCaptions(chunks, sender).catch(() => undefined);
  });

  const leave = () => {
    // Must run before `room.leave()`. Leaving while the room is connecting makes `join` reject, which would otherwise
    // be reported as a failure.
    end('left');
    return room.leave().catch(logException);
  };

  return {
    read,
    watch,
    microphone: room.isMicrophoneOn,
    speaking: room.isUserSpeaking,
    connection: room.connectionState,
    async join(token: string) {
      try {
        await room.join(QIRO_VOICE_WEBSOCKET_URL, token);
      } catch (error) {
        end('failed', undefined, error);
        // If only the microphone failed, the user has already joined the room and must leave it again.
        await leave();
      }
    },
    leave,
    async toggleMute(isMuted: boolean) {
      await switchMicrophone(!isMuted);
      track('qiro-voice-mute-toggle', { state: isMuted ? 'muted' : 'unmuted' });
    },
  };
};

export type VoiceCall = ReturnType<typeof createVoiceCall>;
