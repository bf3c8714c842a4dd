import { StyleSheet } from 'react-native';

import { Audio, type Icon, Transcript, Video } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

const icons = {
  listen: Audio,
  watch: Video,
  read: Transcript,
} satisfies Record<string, Icon>;

interface SegmentMediaButtonProps {
  action: keyof typeof icons;
  onPress: () => void;
}

export const SegmentMediaButton = ({ action, onPress }: SegmentMediaButtonProps) => {
  const { t } = useTranslation('courses');
  const { background, border, primary, text } = useTheme().colors;
  const Icon = icons[action];
  const label = t(`segment.${action}_button`);

  return (
    <Touchable
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: background.card, borderColor: border.secondary }]}
    >
      <Icon height={60} primaryColor={primary} secondaryColor={primary} width={60} />
      <BodyText align="center" color={text.primary} sizes={[FontSizes.fontSize18]}>
        {label}
      </BodyText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 162,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 6,
    paddingVertical: 12,
  },
});
