import { StyleSheet, View, type ViewProps } from 'react-native';

import { FocusAwareStatusBar } from '@/app/navigation/FocusAwareStatusBar';
import LoadingIndicator from '@/design/Loading';
import { useTheme } from '@/design/theme';

const LoadingView = ({ color }: { color: string }) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: color }]}>
    <FocusAwareStatusBar backgroundColor="transparent" barStyle="light-content" translucent />
    <LoadingIndicator />
  </View>
);

export const MediaPlayerLoadingView = () => <LoadingView color={useTheme().colors.background.primary} />;

export const VideoPlayerLoadingView = () => <LoadingView color={useTheme().colors.background.inverse} />;

/** Dims what lies beneath. */
export const MediaPlayerOverlay = ({ style }: Pick<ViewProps, 'style'>) => (
  <View
    style={[StyleSheet.absoluteFill, styles.dim, { backgroundColor: useTheme().colors.background.inverse }, style]}
  />
);

const styles = StyleSheet.create({ dim: { opacity: 0.9 } });
