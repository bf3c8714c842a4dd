import { StyleSheet } from 'react-native';

import { PlayCircular } from '@/design/icons';
import { DynamicIcon } from '@/design/icons/DynamicIcon';
import { Touchable } from '@/design/pressables';
import { useRespondToMinDimension } from '@/design/responsive';
import { staticPalette } from '@/design/tokens';
import { useTranslation } from '@/localisation';

interface Props {
  /** The title of the short audio or video that the button plays. */
  accessibilityHint: string;
  onPress: () => void;
}

export const PlayShortButton = ({ accessibilityHint, onPress }: Props) => {
  const { t } = useTranslation('shorts');
  const { size, hitSlop } = useRespondToMinDimension({ size: 32, hitSlop: 2 }, { S: { size: 40, hitSlop: 4 } });

  return (
    <Touchable
      accessibilityHint={accessibilityHint}
      accessibilityLabel={t('short_card_buttons.play_short_button.a11y_label')}
      hitSlop={hitSlop}
      onPress={onPress}
      style={styles.button}
    >
      <DynamicIcon
        Icon={PlayCircular}
        height={size}
        primaryColor={staticPalette.black}
        secondaryColor={staticPalette.white}
        width={size}
      />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: { borderRadius: 20, boxShadow: '0 2px 12px rgba(16, 16, 16, 0.15)' },
});
