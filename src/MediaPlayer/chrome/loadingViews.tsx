import { StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { FocusAwareStatusBar } from '@/app/navigation/FocusAwareStatusBar';
import LoadingIndicator from '@/design/Loading';
import { useTheme } from '@/design/theme';

import { MediaPlayerBackButton } from './MediaPlayerBackButton';

interface LoadingViewProps {
  /** If set, the view shows a back button, so that the user can leave when loading takes too long. */
  onRequestClose?: () => void;
}

const LoadingView = ({
  color,
  isAudioPlayer = false,
  onRequestClose,
}: LoadingViewProps & { color: string; isAudioPlayer?: boolean }) => (
  <SafeAreaView style={[StyleSheet.absoluteFill, { backgroundColor: color }]}>
    <FocusAwareStatusBar backgroundColor="transparent" barStyle="light-content" translucent />
    <LoadingIndicator />
    {onRequestClose && (
      <MediaPlayerBackButton isAudioPlayer={isAudioPlayer} onRequestClose={onRequestClose} style={styles.back} />
    )}
  </SafeAreaView>
);

export const MediaPlayerLoadingView = (props: LoadingViewProps) => (
  <LoadingView {...props} color={useTheme().colors.background.primary} isAudioPlayer />
);

export const VideoPlayerLoadingView = (props: LoadingViewProps) => (
  <LoadingView {...props} color={useTheme().colors.background.inverse} />
);

export const MediaPlayerOverlay = ({ style }: Pick<ViewProps, 'style'>) => (
  <View
    style={[StyleSheet.absoluteFill, styles.dim, { backgroundColor: useTheme().colors.background.inverse }, style]}
  />
);

const styles = StyleSheet.create({
  dim: { opacity: 0.9 },
  back: { position: 'absolute', marginTop: 30 },
});
