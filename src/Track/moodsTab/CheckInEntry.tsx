import { format } from 'date-fns/format';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import type { CheckIn, Feeling } from '../moods/checkIns';
import { MoodFace } from '../moods/MoodFace';

export const CheckInListSeparator = () => (
  <View style={[styles.separator, { backgroundColor: useTheme().colors.border.secondary }]} />
);

const FeelingTag = ({ name }: Pick<Feeling, 'name'>) => {
  const { colors, typography } = useTheme();

  return (
    <View style={[styles.feeling, { borderColor: colors.border.secondary }]}>
      <BodyText align="center" sizes={[FontSizes.fontSize14]} weight={typography.fontWeights.medium}>
        {name}
      </BodyText>
    </View>
  );
};

export const CheckInEntry = memo(function CheckInEntry({ createdAt, mood, note, feelings }: CheckIn) {
  const { t, i18n } = useTranslation('track');
  const { primary } = useTheme().colors.text;
  const date = new Date(createdAt);

  return (
    <View style={styles.entry}>
      <View style={styles.head}>
        <MoodFace mood={mood} size={32} />
        <BodyText sizes={[FontSizes.fontSize14]} style={styles.date}>
          {t('moods.checkin_scores.checkin_entry.datetime', {
            date: format(date, 'd MMM yyyy'),
            time: format(date, 'HH:mm'),
          })}
        </BodyText>
      </View>
      <BodyText color={note ? primary : undefined} sizes={[FontSizes.fontSize16]}>
        {note || t('moods.checkin_scores.checkin_entry.no_note_text')}
      </BodyText>
      {feelings.length > 0 && (
        <View style={styles.feelings}>
          {[...feelings]
            .sort((one, other) => one.name.localeCompare(other.name, i18n.language))
            .map(({ id, name }) => (
              <FeelingTag key={id} name={name} />
            ))}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  entry: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  date: { flex: 1 },
  feelings: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  feeling: {
    minWidth: 60,
    maxWidth: '100%',
    borderWidth: 2,
    borderRadius: 12,
    paddingVertical: 2,
    paddingHorizontal: 8,
  },
  separator: { height: 1, marginVertical: 20 },
});
