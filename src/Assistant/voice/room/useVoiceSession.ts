import { useEffect } from 'react';

import { logException } from '@/app/logging';
import { useTranslation } from '@/localisation';
import { useSoundTurn } from '@/MediaPlayer';
import { audioSession } from '@/platform/audioSession';

import { startVoiceForegroundService, stopVoiceForegroundService } from './foregroundService';

let latest: Promise<unknown> = Promise.resolve();

/** In the order given: the end of one call must not silence the next. */
const queue = (step: () => Promise<unknown>) => {
  latest = latest.then(step).catch(logException);
};

/** Holds the phone's sound during a call and, where it may, keeps the call alive in the background. */
export const useVoiceSession = (canStartForegroundService: boolean) => {
  const { t } = useTranslation('assistant');
  const title = t('voice.foreground_service.title');
  const message = t('voice.foreground_service.message');

  useSoundTurn(true, () => undefined);

  useEffect(() => {
    queue(audioSession.start);
    return () => queue(audioSession.stop);
  }, []);

  useEffect(() => {
    if (!canStartForegroundService) return;
    queue(() => startVoiceForegroundService(title, message));
    return () => queue(stopVoiceForegroundService);
  }, [canStartForegroundService, title, message]);
};
