import type { RouteProp } from '@react-navigation/native';

import { withNavigateBackHandler, type WithNavigateBackHandlerProps } from '@/app/navigation/screenWrappers';
import { useBackHandler } from '@/Common/BackButton';
import { ErrorView } from '@/Common/ErrorView';
import { MediaPlayerLoadingView, TimerProvider } from '@/MediaPlayer';

import type { ToolsPlayerParamList } from '../routes';
import { ToolsMediaPlayerView } from './ToolsMediaPlayerView';
import { useToolInPlayer } from './useToolInPlayer';

interface Props extends WithNavigateBackHandlerProps {
  route: RouteProp<ToolsPlayerParamList, 'ToolsPlayerMain'>;
}

const ToolsPlayer = ({ route: { params }, onNavigateBack }: Props) => {
  const { tool, assetToken, renewToken, loading } = useToolInPlayer(params);
  const goBack = useBackHandler() ?? onNavigateBack;

  if (tool) {
    return (
      <ToolsMediaPlayerView
        assetToken={assetToken}
        isRenewingUrl={loading}
        onNavigateBack={goBack}
        params={params}
        renewToken={renewToken}
        tool={tool}
      />
    );
  }
  return loading ? <MediaPlayerLoadingView onRequestClose={goBack} /> : <ErrorView onNavigateBack={goBack} />;
};

export const ToolsPlayerScreen = withNavigateBackHandler((props: Props) => (
  // `key` resets the timer and the player when a link opens another tool.
  <TimerProvider key={props.route.params.tool}>
    <ToolsPlayer {...props} />
  </TimerProvider>
));
