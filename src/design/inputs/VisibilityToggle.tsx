import type { PropsWithChildren } from 'react';
import type { Insets, StyleProp, ViewStyle } from 'react-native';

import { useTranslation } from '@/localisation/i18n';

import { Touchable } from '../pressables';

interface Props {
  isMasked: boolean;
  onPress: () => void;
  hitSlop?: Insets;
  style?: StyleProp<ViewStyle>;
}

/** A button that shows or hides a password. Pass the eye icon as its child. */
export const VisibilityToggle = ({ isMasked, ...props }: PropsWithChildren<Props>) => {
  const { t } = useTranslation('shared');

  return (
    <Touchable
      {...props}
      accessibilityHint={t('text_input.secure_input.a11y_hint')}
      accessibilityLabel={t(
        isMasked
          ? 'text_input.secure_input.is_secure_entry_a11y_label'
          : 'text_input.secure_input.is_not_secure_entry_a11y_label',
      )}
      accessibilityRole="radio"
      aria-checked={!isMasked}
    />
  );
};
