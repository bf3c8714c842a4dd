import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { onSegmentFinished, type SegmentCompletionInfo } from './recordSegment';
import { refreshSeriesScreens } from './refreshSeriesScreens';

interface OpenedSegment extends SegmentCompletionInfo {
  routeHistory: readonly string[];
}

/**
 * For each screen of a segment: leads on when it's finished, on whichever of them. Whoever looks elsewhere isn't called
 * back, and finds the next step on return. Whoever has opened it anew meanwhile isn't disturbed.
 */
export const useNextStep = (segment: OpenedSegment) => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [isFinished, setIsFinished] = useState(false);
  const [openedAt] = useState(Date.now);
  const { segmentId } = segment;

  useEffect(
    () =>
      onSegmentFinished((finished) => {
        if (finished.segmentId === segmentId && finished.finishedAt >= openedAt) setIsFinished(true);
      }),
    [segmentId, openedAt],
  );

  const goOn = useEffectEvent(() => refreshSeriesScreens(navigation, { ...segment, segment: segment.segmentNumber }));
  useEffect(() => {
    if (isFinished && isFocused) goOn();
  }, [isFinished, isFocused]);
};
