import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { translateSpeciality } from '../profileTexts/profileTexts';
import { SectionTitle } from './SectionTitle';

interface PractitionerSpecialityTagsProps {
  title: string;
  specialityTranslationKeys: readonly (string | null | undefined)[];
}

export const PractitionerSpecialityTags = ({ title, specialityTranslationKeys }: PractitionerSpecialityTagsProps) => {
  const { t } = useTranslation('talk');
  const { disabled } = useTheme().button.primary;

  return (
    <View>
      <SectionTitle>{title}</SectionTitle>
      <View style={styles.tags}>
        {specialityTranslationKeys.map(
          (key) =>
            key && (
              <View key={key} style={[styles.tag, { backgroundColor: disabled.backgroundColor }]}>
                <BodyText color={disabled.textColor} lineHeight={20} sizes={[FontSizes.fontSize14]}>
                  {translateSpeciality(key, t)}
                </BodyText>
              </View>
            ),
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
  tag: {
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: 24,
    borderRadius: 12,
    paddingVertical: 2,
    paddingHorizontal: 10,
  },
});
