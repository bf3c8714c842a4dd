import { StyleSheet, View, type ViewProps } from 'react-native';

import { Cross } from '@/design/icons';
import { IconButton } from '@/design/pressables';
import { HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

interface NotificationBoxProps extends ViewProps {
  title: string;
  onClose: () => void;
}

export const NotificationBox = ({ title, onClose, children, style, ...props }: NotificationBoxProps) => {
  const { t } = useTranslation('shared');
  const { background, border, text } = useTheme().colors;

  return (
    <View
      {...props}
      style={[styles.box, { backgroundColor: background.secondary, borderColor: border.secondary }, style]}
    >
      <View style={styles.header}>
        <HeadingText align="center" color={text.secondary} sizes={[FontSizes.fontSize14]} style={styles.title}>
          {title}
        </HeadingText>
        <IconButton
          accessibilityLabel={t('notification_box.box_button.a11y_label')}
          onPress={onClose}
          style={styles.close}
        >
          <Cross height={15} primaryColor={text.secondary} width={15} />
        </IconButton>
      </View>
      {children}
    </View>
  );
};

const CLOSE_WIDTH = 35;

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 8, padding: 12 },
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  title: { flex: 1, marginLeft: CLOSE_WIDTH, textTransform: 'uppercase' },
  close: { width: CLOSE_WIDTH },
});
