import { StyleSheet, View } from 'react-native';

import { ChevronDown } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

export const ScrollToEndButton = ({ onPress }: { onPress: () => void }) => {
  const { background, text } = useTheme().colors;
  const { t } = useTranslation('assistant');

  return (
    <View style={styles.place}>
      <Touchable
        accessibilityLabel={t('chat.scroll_button.label')}
        onPress={onPress}
        style={[styles.button, { backgroundColor: background.inverse }]}
      >
        <ChevronDown height={16} primaryColor={text.inverse} width={16} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 18, left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  button: { padding: 16, borderRadius: 24 },
});
