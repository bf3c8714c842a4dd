import type { RouteProp } from '@react-navigation/native';
import { useEffect } from 'react';

import { useAppState } from '@/app/useAppState';
import { Transcript, useTimerDispatch, withTimerProvider } from '@/MediaPlayer';

import type { ToolsPlayerParamList } from '../routes';

/**
 * Shows a tool's transcript. Reports the reading time when the app moves to the background. The server expects no
 * report when the user closes the transcript.
 */
export const ToolsTranscriptScreen = withTimerProvider(
  ({ route }: { route: RouteProp<ToolsPlayerParamList, 'ToolsPlayerTranscript'> }) => {
    const { transcript, saveToolActivity } = route.params;
    const timer = useTimerDispatch();

    useEffect(() => timer.start(true), [timer]);

    useAppState({
      onForeground: () => timer.start(true),
      onBackground() {
        timer.stop(({ total }) => {
          if (total > 0) saveToolActivity(total);
        });
        timer.reset();
      },
    });

    return <Transcript html={transcript} />;
  },
);
