import { Image, StyleSheet, View } from 'react-native';

import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import hero from '../assets/talk_mvp_hero.png';

export const EventCardAvatar = ({ photo }: { photo: string | undefined }) => {
  const { t } = useTranslation('talk');
  const { skeleton } = useTheme().colors.background;

  return (
    <View style={[styles.circle, { backgroundColor: skeleton }]}>
      <Image
        accessibilityIgnoresInvertColors
        accessibilityLabel={t('browse_practitioners.practitioner_card.avatar')}
        accessibilityRole="image"
        accessible
        source={photo ? { uri: photo } : hero}
        style={styles.photo}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  circle: { width: 40, height: 40, borderRadius: 100, overflow: 'hidden' },
  photo: { width: '100%', height: '100%' },
});
