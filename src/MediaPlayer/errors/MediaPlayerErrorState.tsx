import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { BodyText, HeadingText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { SUPPORT_EMAIL } from '@/env';
import { Trans, useTranslation } from '@/localisation';

import { MediaPlayerOverlay } from '../chrome/loadingViews';
import { MediaPlayerBackButton } from '../chrome/MediaPlayerBackButton';
import { useGridMargin } from '../usePlayerLook';

const writeToSupport = () => void openUrl(`mailto:${SUPPORT_EMAIL}`).catch(logException);

export const MediaPlayerErrorState = ({ handleClose }: { handleClose: () => void }) => {
  const { t } = useTranslation('media_player');
  const { colors, typography } = useTheme();
  const paddingHorizontal = useGridMargin();
  const color = colors.text.inverse;

  return (
    <SafeAreaView style={styles.screen} testID="media-player-error-state">
      <MediaPlayerOverlay style={styles.opaque} />
      <MediaPlayerBackButton color={color} onRequestClose={handleClose} style={styles.back} />
      <View style={[styles.message, { paddingHorizontal }]}>
        <HeadingText
          accessibilityAutoFocus
          align="center"
          color={color}
          sizes={headingSizes}
          weight={typography.fontWeights.medium}
        >
          {t('error.title')}
        </HeadingText>
        <BodyText align="center" color={color} sizes={bodySizes} style={styles.body}>
          <Trans
            components={{
              2: (
                <TextLink
                  color={color}
                  onPress={writeToSupport}
                  sizes={bodySizes}
                  weight={typography.fontWeights.bold}
                />
              ),
            }}
            i18nKey="media_player:error.contact_support"
          />
        </BodyText>
      </View>
    </SafeAreaView>
  );
};

const headingSizes = [FontSizes.fontSize24, undefined, FontSizes.fontSize24, FontSizes.fontSize32];
const bodySizes = [FontSizes.fontSize16];

const styles = StyleSheet.create({
  screen: { flex: 1 },
  opaque: { opacity: 1 },
  back: { zIndex: 10 },
  message: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  body: { marginTop: 12 },
});
