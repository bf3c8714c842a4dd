import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { onSegmentFinished, type SegmentCompletionInfo } from './recordSegment';
import { refreshSeriesScreens } from './refreshSeriesScreens';

interface OpenedSegment extends SegmentCompletionInfo {
  routeHistory: readonly string[];
}

/**
 * For each screen of a segment: leads on when it's finished, on whichever of them. Whoever looks elsewhere isn't called
 * back, and finds the next step on return.
 */
export const useNextStep = (segment: OpenedSegment) => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [isFinished, setIsFinished] = useState(false);
  const { segmentId } = segment;

  useEffect(() => onSegmentFinished((id) => id === segmentId && setIsFinished(true)), [segmentId]);

  const goOn = useEffectEvent(() => refreshSeriesScreens(navigation, { ...segment, segment: segment.segmentNumber }));
  useEffect(() => {
    if (isFinished && isFocused) goOn();
  }, [isFinished, isFocused]);
};
