import type { PropsWithChildren } from 'react';
import {
  Image,
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';

import PaddedContentContainer from '@/design/ContentContainer';
import { KeyboardAvoidingView } from '@/design/inputs';
import { SizedTevoliLogo } from '@/design/Logo';
import { BodyText, FeatureText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { device } from '@/platform/device';

import { HelpCentre } from './HelpCentre';

interface Props extends PropsWithChildren {
  showLogo?: boolean;
  image?: ImageSourcePropType;
  title?: string;
  subtitle?: string;
  showHelpCentre?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A centred page for the simpler signed-out screens. A tap beside its controls puts the keyboard away. */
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
    <TouchableWithoutFeedback accessible={false} focusable={false} onPress={() => device.dismissKeyboard()}>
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
    </TouchableWithoutFeedback>
  );
};

/** Lets a `LoginWrapper` with fields scroll when the keyboard or large text leaves it too little room. */
export const ScrollingPage = ({ children }: PropsWithChildren) => (
  <KeyboardAvoidingView style={styles.fill}>
    <ScrollView contentContainerStyle={styles.scroll} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  image: { width: 100, height: 100, marginTop: 16 },
  title: { marginTop: 16 },
  content: { flex: 1, alignItems: 'center', width: '100%' },
  help: { width: '100%', maxWidth: 400 },
  fill: { flex: 1 },
  scroll: { flexGrow: 1, paddingVertical: 24 },
});
