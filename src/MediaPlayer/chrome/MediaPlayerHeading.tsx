import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useRespondToMinDimension } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import { useGridMargin, usePlayerControlsColor } from '../usePlayerLook';

interface Props {
  title: string;
  subtitle?: string;
  isAudioPlayer?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const MediaPlayerHeading = ({ title, subtitle, isAudioPlayer = false, style }: Props) => {
  const { fontWeights } = useTheme().typography;
  const color = usePlayerControlsColor(isAudioPlayer);
  const marginHorizontal = useGridMargin();
  const maxWidth = useRespondToMinDimension<'100%' | '50%'>('100%', { M: '50%' });
  const marginTop = useRespondToMinDimension(8, { S: 24, M: 16 });

  return (
    <View style={style}>
      <BodyText
        accessibilityRole="header"
        color={color}
        sizes={titleSizes}
        style={{ marginHorizontal, maxWidth }}
        testID="media-player-heading-title"
        weight={fontWeights.medium}
      >
        {title}
      </BodyText>
      {subtitle && (
        <BodyText
          color={color}
          sizes={subtitleSizes}
          style={{ marginHorizontal, marginTop }}
          testID="media-player-heading-subtitle"
        >
          {subtitle}
        </BodyText>
      )}
    </View>
  );
};

const titleSizes = [FontSizes.fontSize32, undefined, FontSizes.fontSize56];
const subtitleSizes = [FontSizes.fontSize16, undefined, FontSizes.fontSize24];
