import { createStore } from '@/app/createStore';
import { logException } from '@/app/logging';
import { track } from '@/app/tracking/track';
import { QIRO_VOICE_WEBSOCKET_URL } from '@/env';
import { audioRooms } from '@/platform/audioRooms';
import type { RoomExit } from '@/platform/contract';

import { addChunk, type Captions, noCaptions } from './captions';

const CAPTIONS = 'lk.transcription';

/** What the coach's agent calls. */
const VoiceRpcMethod = {
  FINISHED_SPEECH: 'qiro.has_finished_speech',
  CLEAR_CAPTIONS: 'qiro.clear_captions',
} as const;

const leaveReasons: Record<RoomExit, string> = { left: 'user_initiated', removed: 'inactivity', failed: 'error' };

const trackLeaveEvent = (exit: RoomExit) => track('qiro-voice-leave', { reason: leaveReasons[exit] });

interface VoiceCallState {
  /** The coach speaks first. Until then the microphone is off. */
  hasStarted: boolean;
  captions: Captions;
  exit: RoomExit | null;
}

/** One conversation in a room, with its captions. */
export const createVoiceCall = () => {
  const room = audioRooms.create();
  const { read, change, watch } = createStore<VoiceCallState>({ hasStarted: false, captions: noCaptions, exit: null });

  const switchMicrophone = (on: boolean) =>
    room.switchMicrophone(on).catch((error: unknown) =>
      logException(error, {
        tags: { product: 'qiro', feature: 'qiro-voice', component: 'VoiceRoom', action: 'switch-microphone' },
      }),
    );

  const end = (exit: RoomExit, reason?: string, cause?: unknown) => {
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
      extra: { reason, roomState: room.connection.current(), participantIdentity: room.identity() },
    });
  };

  const changeCaptions = (getChanges: (captions: Captions) => Partial<Captions>) =>
    change(({ captions }) => ({ captions: { ...captions, ...getChanges(captions) } }));

  const showCaption = (chunk: string) => {
    changeCaptions((captions) => addChunk(captions, chunk));
    if (read().hasStarted) return;
    change(() => ({ hasStarted: true }));
    void switchMicrophone(true);
  };

  const readCaptions = async (chunks: AsyncIterable<string>, sender: string) => {
    for await (const chunk of chunks) {
      // One's own words aren't shown, but what comes after them answers them.
      if (sender === room.identity()) changeCaptions(() => ({ isOver: true }));
      else showCaption(chunk);
    }
  };

  // All of this listens before anybody joins, or the first words would be lost.
  room.onExit(end);
  room.onMicrophonePublished(() => {
    if (!read().hasStarted) void switchMicrophone(false);
  });
  room.answer(VoiceRpcMethod.FINISHED_SPEECH, async () => {
    changeCaptions(() => ({ isQiroSpeaking: false }));
    return 'OK';
  });
  room.answer(VoiceRpcMethod.CLEAR_CAPTIONS, async () => {
    changeCaptions(() => ({ isOver: true }));
    return 'OK';
  });
  room.onText(CAPTIONS, (chunks, sender) => {
    // A call that ends cuts off what is being said.
    readCaptions(chunks, sender).catch(() => undefined);
  });

  const leave = () => {
    // Whoever leaves while the room is still opening breaks it off, which is no failure.
    end('left');
    return room.leave().catch(logException);
  };

  return {
    read,
    watch,
    microphone: room.microphone,
    speaking: room.speaking,
    connection: room.connection,
    async join(token: string) {
      try {
        await room.join(QIRO_VOICE_WEBSOCKET_URL, token);
      } catch (error) {
        end('failed', undefined, error);
        // It may have let the person in, and then refused the microphone.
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
