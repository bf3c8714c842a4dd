import { StyleSheet, View } from 'react-native';
import { Circle, Svg } from 'react-native-svg';

import { CourseCompleteTick } from '@/design/icons';
import { BodyText } from '@/design/text';
import { rgba, useTheme } from '@/design/theme';
import { FontSizes, staticPalette } from '@/design/tokens';
import { useTranslation } from '@/localisation';

const DIAMETER = 10;
const STROKE = 2;
const RADIUS = (DIAMETER - STROKE) / 2;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

const ProgressRing = ({ percentage }: { percentage: number }) => {
  const circle = { cx: DIAMETER / 2, cy: DIAMETER / 2, r: RADIUS, fill: 'none', strokeWidth: STROKE };

  return (
    <Svg height={DIAMETER} style={styles.icon} width={DIAMETER}>
      <Circle {...circle} stroke="#BBF2D8" />
      <Circle
        {...circle}
        stroke={staticPalette.mint}
        strokeDasharray={CIRCUMFERENCE}
        strokeDashoffset={CIRCUMFERENCE * (1 - percentage / 100)}
        strokeLinecap="round"
        transform={`rotate(-90 ${DIAMETER / 2} ${DIAMETER / 2})`}
      />
    </Svg>
  );
};

/** Label on a course's picture that shows how much of the course the user has completed. */
export const CourseProgressPill = ({ courseProgress }: { courseProgress: number }) => {
  const { t } = useTranslation('courses');
  const { background, text } = useTheme().colors;
  const isComplete = courseProgress === 100;

  return (
    <View style={styles.place}>
      <View style={[styles.pill, { backgroundColor: rgba(background.primary, 0.9) }]}>
        {isComplete ? (
          <CourseCompleteTick
            height={12}
            primaryColor={staticPalette.white}
            secondaryColor={staticPalette.mint}
            style={styles.icon}
            width={12}
          />
        ) : (
          <ProgressRing percentage={courseProgress} />
        )}
        <BodyText color={text.primary} sizes={[FontSizes.fontSize12]} style={styles.text}>
          {isComplete
            ? t('courses_cards.course_complete_pill.text')
            : t('courses_cards.progress_indicator_text', { courseProgress })}
        </BodyText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // `left` limits the width, so that large text wraps instead of overflowing the picture.
  place: { position: 'absolute', left: 6, right: 6, bottom: 6, alignItems: 'flex-end' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderRadius: 6,
  },
  icon: { flexShrink: 0 },
  text: { flexShrink: 1 },
});
