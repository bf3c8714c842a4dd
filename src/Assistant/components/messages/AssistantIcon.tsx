import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Qiro } from '@/design/icons';

/** Icon above each of the AI coach's replies. Screen readers announce the coach's name. */
export const AssistantIcon = memo(function AssistantIcon() {
  return (
    <View accessibilityLabel="Qiro" accessibilityRole="image" accessible style={styles.container}>
      <Qiro height={24} width={24} />
    </View>
  );
});

const styles = StyleSheet.create({ container: { justifyContent: 'center', width: 48, height: 48 } });
