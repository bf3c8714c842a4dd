import type { PropsWithChildren } from 'react';
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import PaddedContentContainer from '@/design/ContentContainer';
import { SizedTevoliLogo } from '@/design/Logo';
import { BodyText, FeatureText } from '@/design/text';
import { useTheme } from '@/design/theme';

import { HelpCentre } from './HelpCentre';

interface Props extends PropsWithChildren {
  showLogo?: boolean;
  image?: ImageSourcePropType;
  title?: string;
  subtitle?: string;
  showHelpCentre?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Centred layout for simple signed-out screens. Use it inside a `ScrollingPage`. */
export const LoginWrapper = ({
  showLogo = true,
  image,
  title,
  subtitle,
  showHelpCentre = false,
  style,
  children,
}: Props) => {
  const { colors, typography } = useTheme();

  return (
    <PaddedContentContainer fillParent style={[styles.page, style]}>
      {showLogo && <SizedTevoliLogo />}
      {image && <Image source={image} style={styles.image} />}
      {title ? (
        <FeatureText
          accessibilityRole="header"
          align="center"
          color={colors.text.primary}
          sizes={[24]}
          style={styles.title}
          weight={typography.fontWeights.medium}
        >
          {title}
        </FeatureText>
      ) : null}
      {subtitle ? (
        <BodyText align="center" sizes={[16]}>
          {subtitle}
        </BodyText>
      ) : null}
      <View style={styles.content}>{children}</View>
      {showHelpCentre && <HelpCentre style={styles.help} />}
    </PaddedContentContainer>
  );
};

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingVertical: 24 },
  image: { width: 100, height: 100, marginTop: 16 },
  title: { marginTop: 16 },
  content: { flex: 1, alignItems: 'center', width: '100%' },
  help: { width: '100%', maxWidth: 400 },
});
