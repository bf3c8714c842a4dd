import { StyleSheet, View } from 'react-native';

import { ignoreQuickSecondPress } from '@/app/navigation/presses';
import { track } from '@/app/tracking';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes, ThemeType } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import { PopUpMenu } from '@/platform/PopUpMenu';

interface SessionMenuProps {
  eventId: string;
  onCancel: () => void;
}

export const SessionMenu = ({ eventId, onCancel }: SessionMenuProps) => {
  const { t } = useTranslation('talk');
  const { id, colors } = useTheme();
  const cancelText = t('session.cancel_session.accessibility_label.cancel_session');

  return (
    <View testID="menu-v2">
      <PopUpMenu
        actions={[{ id: 'cancel_event', title: cancelText, subtitle: cancelText }]}
        onOpen={() => {
          ignoreQuickSecondPress();
          track('talk-edit-session-pressed', { eventId });
        }}
        onSelect={() => {
          track('talk-cancel-session-pressed', { eventId });
          onCancel();
        }}
        theme={id === ThemeType.DARK_THEME ? 'dark' : 'light'}
      >
        <View
          accessibilityHint={cancelText}
          accessibilityLabel={t('session.cancel_session.accessibility_label.edit')}
          accessibilityRole="button"
          accessible
          style={styles.button}
          testID="cancel-session-menu-button"
        >
          <BodyText color={colors.text.link} sizes={[FontSizes.fontSize14]}>
            {t('session.cancel_session.button.edit')}
          </BodyText>
        </View>
      </PopUpMenu>
    </View>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'flex-end', minWidth: 48, minHeight: 48, padding: 12 },
});
