import { useFocusEffect } from '@react-navigation/native';

import { useTimerDispatch } from '@/MediaPlayer';

/** Counts while the screen is in front. */
export const useReadingTimer = () => {
  const timer = useTimerDispatch();

  useFocusEffect(() => {
    timer.start(true);
    return () => timer.stop();
  });
};
