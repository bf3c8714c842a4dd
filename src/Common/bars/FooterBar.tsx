import { StyleSheet } from 'react-native';
import { SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context';

import PaddedContentContainer, { formWidthStyle } from '@/design/ContentContainer';
import { LinearGradient } from '@/design/LinearGradient';
import { useTheme } from '@/design/theme';

interface FooterBarProps extends SafeAreaViewProps {
  /** Places the bar on top of the screen's content instead of below the content. */
  overlayContent?: boolean;
  variant?: 'default' | 'translucent';
}

/** A bar at the bottom of a screen, for the screen's main button. */
export const FooterBar = ({
  overlayContent = false,
  variant = 'default',
  children,
  style,
  ...props
}: FooterBarProps) => {
  const { primary, inverse } = useTheme().colors.background;

  return (
    <SafeAreaView
      edges={['bottom', 'left', 'right']}
      {...props}
      style={[styles.bar, { backgroundColor: primary }, overlayContent && styles.overlay, style]}
    >
      <LinearGradient
        stops={[
          { at: 0, color: inverse, opacity: 0 },
          { at: 1, color: inverse, opacity: 0.05 },
        ]}
        style={styles.shadow}
      />
      <LinearGradient
        end={[0, 0.5]}
        stops={[
          { at: 0, color: primary, opacity: variant === 'translucent' ? 0.75 : 1 },
          { at: 1, color: primary },
        ]}
        style={styles.content}
      >
        <PaddedContentContainer style={formWidthStyle}>{children}</PaddedContentContainer>
      </LinearGradient>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  bar: { width: '100%' },
  overlay: { position: 'absolute', bottom: 0 },
  shadow: { position: 'absolute', top: -10, width: '100%', height: 10, pointerEvents: 'none' },
  content: { width: '100%', alignItems: 'center', justifyContent: 'center', paddingVertical: 20 },
});
