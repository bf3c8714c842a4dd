import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useTimerDispatch } from '@/MediaPlayer';

/** Counts while the screen is in front. */
export const useReadingTimer = () => {
  const timer = useTimerDispatch();

  useFocusEffect(
    useCallback(() => {
      timer.start(true);
      return () => timer.stop();
    }, [timer]),
  );
};
