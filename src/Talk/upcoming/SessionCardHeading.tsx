import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { getFullName } from '../gateway/records';
import type { EventData } from '../meeting/getEventData';
import { EventCardAvatar } from './EventCardAvatar';

interface CardHeadingProps {
  data: EventData;
  /** Button to edit or cancel the session or request. */
  children: ReactNode;
}

export const SessionCardHeading = ({ data, children }: CardHeadingProps) => {
  const { t } = useTranslation('talk');
  const { colors, typography } = useTheme();

  return (
    <View style={styles.row}>
      <EventCardAvatar photo={data.photo} />
      <View style={styles.texts}>
        <BodyText
          accessibilityRole="header"
          color={colors.text.primary}
          sizes={[FontSizes.fontSize16]}
          weight={typography.fontWeights.medium}
        >
          {data.eventTime ?? t('session.request_sent.title')}
        </BodyText>
        <BodyText sizes={[FontSizes.fontSize14]}>{t('session.with', { name: getFullName(data) })}</BodyText>
      </View>
      <View style={styles.control}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  // If large text leaves no room, the button wraps onto its own line.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  texts: { flex: 1, minWidth: 140 },
  // The negative margin lets the large touch target extend into the card's padding.
  control: { margin: -12 },
});
