import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import { AvailabilityChip } from './AvailabilityChip';

export const PractitionerAvatar = ({ isAvailable, image }: { isAvailable: boolean; image: ImageSourcePropType }) => {
  const { t } = useTranslation('talk');

  return (
    <View
      accessibilityLabel={t('browse_practitioners.practitioner_card.avatar')}
      accessibilityRole="image"
      accessible
      style={styles.box}
    >
      <Image
        accessibilityIgnoresInvertColors
        resizeMode="cover"
        source={image}
        style={[styles.photo, { backgroundColor: useTheme().colors.background.secondary }]}
      />
      {isAvailable && (
        <AvailabilityChip label={t('browse_practitioners.practitioner_card.available')} style={styles.chip} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { height: 258 },
  photo: { width: '100%', height: '100%', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  chip: { position: 'absolute', top: 12, left: 12 },
});
