import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Chevron } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

const stepsByKey: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };
const stepsByAction: Partial<Record<string, number>> = { decrement: -1, increment: 1 };

interface CalendarHeaderProps {
  /** Takes the steps from the shown month. */
  getTitle: (step: number) => string;
  /** Counts the months from today's. */
  position: number;
  lastPosition: number;
  onMove: (step: number) => void;
}

/** The month with its arrows. For screen readers and the keyboard it's one control, which goes on or back by a month. */
export const CalendarHeader = memo(function CalendarHeader({
  getTitle,
  position,
  lastPosition,
  onMove,
}: CalendarHeaderProps) {
  const { t } = useTranslation('talk');
  const { colors, typography } = useTheme();
  const title = getTitle(0);

  const actions = Object.entries(stepsByAction).flatMap(([name, step = 0]) =>
    position + step < 0 || position + step > lastPosition ? [] : { name, label: getTitle(step) },
  );

  const keys: object = {
    onKeyDown: (event: KeyboardEvent) => {
      const step = stepsByKey[event.key];
      if (!step) return;
      // Or the page would scroll as well.
      event.preventDefault();
      onMove(step);
    },
  };

  const arrow = (name: 'leftArrow' | 'rightArrow', step: number, limit: number) => (
    <Touchable
      decorative
      disabled={position === limit}
      onPress={() => onMove(step)}
      style={[styles.arrow, step < 0 && styles.backwards, position === limit && styles.spent]}
      testID={`practitioner-calendar-${name}`}
    >
      <Chevron height={16} primaryColor={colors.text.primary} width={16} />
    </Touchable>
  );

  return (
    <View style={styles.row} testID="practitioner-calendar-header">
      <View
        accessibilityActions={actions}
        accessibilityLabel={t('practitioner_profile.book_session_button')}
        // Has Android tell the new month, as an iPhone does by itself.
        accessibilityLiveRegion="polite"
        // To an iPhone a "slider" is nothing that can be moved.
        accessibilityRole="adjustable"
        accessible
        aria-valuemax={lastPosition}
        aria-valuemin={0}
        aria-valuenow={position}
        aria-valuetext={title}
        onAccessibilityAction={({ nativeEvent }) => onMove(stepsByAction[nativeEvent.actionName] ?? 0)}
        style={styles.title}
        tabIndex={0}
        {...keys}
      >
        <BodyText
          color={colors.text.primary}
          sizes={[FontSizes.fontSize16]}
          testID="practitioner-calendar-title"
          weight={typography.fontWeights.medium}
        >
          {title}
        </BodyText>
      </View>
      {arrow('leftArrow', -1, 0)}
      {arrow('rightArrow', 1, lastPosition)}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40 },
  backwards: { transform: [{ rotate: '180deg' }] },
  spent: { opacity: 0.3 },
});
