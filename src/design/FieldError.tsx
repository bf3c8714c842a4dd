import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { AlertRegion, HideAccessibilityElements } from './accessibility';
import { IndicatorError } from './icons';
import { BodyText } from './text';
import { useTheme } from './theme';

interface Props {
  message?: string;
  /** Set this during a retry, so that screen readers announce the message again if the retry fails. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The error message below a form field. Render this component even without a message, because screen readers only
 * announce changes of an existing element.
 */
export const FieldError = memo(function FieldError({ message, busy = false, style }: Props) {
  const { colors } = useTheme();

  return (
    <AlertRegion accessible={Boolean(message)} aria-busy={busy} style={message ? [styles.row, style] : undefined}>
      {message ? (
        <>
          <HideAccessibilityElements style={styles.icon}>
            <IndicatorError
              height={16}
              primaryColor={colors.background.primary}
              secondaryColor={colors.text.error}
              width={16}
            />
          </HideAccessibilityElements>
          <BodyText color={colors.text.error} sizes={[14]} style={styles.message}>
            {message}
          </BodyText>
        </>
      ) : null}
    </AlertRegion>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: -10 },
  icon: { marginBottom: 16, marginRight: 8 },
  message: { flexShrink: 1, top: -2 },
});
