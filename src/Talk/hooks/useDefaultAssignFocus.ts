import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { Text } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';

/** Returns a ref for a text element that gets the screen reader's focus whenever the screen gains focus. */
export const useDefaultAssignFocus = () => {
  const navigation = useNavigation();
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation, focusRef });
  return { focusRef };
};
