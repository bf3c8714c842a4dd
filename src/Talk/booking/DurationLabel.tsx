import { StyleSheet, View } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { VideoCamera } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import type { Practitioner } from '../gateway/records';

export const DurationLabel = ({ practitioner: { availability } }: { practitioner: Practitioner }) => {
  const { t } = useTranslation('talk');
  const { text } = useTheme().colors;
  const duration = availability?.availabilityConfig?.duration;

  return duration ? (
    <View style={styles.row}>
      <HideAccessibilityElements>
        <VideoCamera height={16} primaryColor={text.primary} width={16} />
      </HideAccessibilityElements>
      <BodyText color={text.primary} sizes={[FontSizes.fontSize14]} style={styles.text}>
        {t('booking_flow.duration_label', { duration })}
      </BodyText>
    </View>
  ) : null;
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 18 },
  text: { flexShrink: 1 },
});
