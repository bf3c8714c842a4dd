import { View } from 'react-native';

import {
  HappierFaceWithBorder,
  HappiestFaceWithBorder,
  HappyFaceWithBorder,
  type Icon,
  NeutralFaceWithBorder,
  SadderFaceWithBorder,
  SaddestFaceWithBorder,
  SadFaceWithBorder,
} from '@/design/icons';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import { getMoodColor, getMoodLabelKey, type Mood } from './moods';

const faces: Record<Mood, Icon> = {
  VERY_SAD: SaddestFaceWithBorder,
  SAD: SadderFaceWithBorder,
  SLIGHTLY_SAD: SadFaceWithBorder,
  OK: NeutralFaceWithBorder,
  SLIGHTLY_HAPPY: HappyFaceWithBorder,
  HAPPY: HappierFaceWithBorder,
  VERY_HAPPY: HappiestFaceWithBorder,
};

export const MoodFace = ({ mood, size }: { mood: Mood; size: number }) => {
  const { t } = useTranslation('check_in');
  const color = getMoodColor(useTheme(), mood);
  const Face = faces[mood];

  return (
    <View accessibilityLabel={t(getMoodLabelKey(mood))} accessible role="img">
      <Face height={size} primaryColor={color} secondaryColor={color} width={size} />
    </View>
  );
};
