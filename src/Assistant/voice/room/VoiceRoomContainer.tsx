import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

import { createVoiceCall } from './createVoiceCall';
import { useVoiceCallAudioSession } from './useVoiceCallAudioSession';
import { VoiceRoom } from './VoiceRoom';

interface Props {
  voiceAccessToken: string;
  /** Called when the AI coach begins to speak. */
  onStart: () => void;
  onLeaveChat: () => void;
  onError: () => void;
  onHelpRequired: () => void;
  showHelpButton: boolean;
  canStartForegroundService: boolean;
}

/** Joins a voice call on mount. Leaves the call on unmount, which releases the microphone. */
export const VoiceRoomContainer = ({
  voiceAccessToken,
  onStart,
  onLeaveChat,
  onError,
  canStartForegroundService,
  ...props
}: Props) => {
  const [call] = useState(createVoiceCall);
  const { exit, hasStarted } = useSyncExternalStore(call.watch, call.read);

  useEffect(() => {
    void call.join(voiceAccessToken);
    return () => void call.leave();
  }, [call, voiceAccessToken]);

  useVoiceCallAudioSession(canStartForegroundService);

  const start = useEffectEvent(onStart);
  useEffect(() => {
    if (hasStarted) start();
  }, [hasStarted]);

  const end = useEffectEvent(() => {
    // The server removed the user from the voice call because of inactivity, which isn't an error.
    if (exit === 'removed') onLeaveChat();
    else if (exit === 'failed') onError();
  });
  useEffect(() => end(), [exit]);

  return (
    <VoiceRoom
      {...props}
      call={call}
      onLeaveChat={onLeaveChat}
      shouldShowNotificationAlert={!canStartForegroundService}
    />
  );
};
