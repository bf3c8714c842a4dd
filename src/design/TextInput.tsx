import { memo, type Ref, useState } from 'react';
import { Pressable, StyleSheet, TextInput as PlatformTextInput, type TextInputProps, View } from 'react-native';

import { useTranslation } from '@/localisation/i18n';

import { FieldError } from './FieldError';
import { BodyText } from './text';
import { useTheme } from './theme';

interface Props extends Omit<TextInputProps, 'onBlur'> {
  label: string;
  error?: string;
  onBlur: () => void;
  /** Called with true when the text has just been shown. */
  onTogglePasswordVisibility?: (isShown: boolean) => void;
  ref?: Ref<PlatformTextInput>;
}

export const TextInput = memo(function TextInput({
  label,
  error,
  onBlur,
  onTogglePasswordVisibility,
  secureTextEntry = false,
  ...props
}: Props) {
  const { t } = useTranslation('shared');
  const { colors, typography } = useTheme();
  const [isMasked, setIsMasked] = useState(secureTextEntry);

  const toggle = () => {
    setIsMasked(!isMasked);
    onTogglePasswordVisibility?.(isMasked);
  };
  const toggleLabel = t(
    isMasked
      ? 'text_input.secure_input.is_secure_entry_a11y_label'
      : 'text_input.secure_input.is_not_secure_entry_a11y_label',
  );

  return (
    <View style={styles.field}>
      <BodyText sizes={[16]}>{label}</BodyText>
      <View
        style={[
          styles.box,
          {
            backgroundColor: colors.background.input,
            borderColor: error ? colors.text.error : colors.border.secondary,
          },
        ]}
      >
        <PlatformTextInput
          accessibilityLabel={label}
          autoCorrect={false}
          // Enter leaves the focus to the form. Browsers don't know the newer `submitBehavior`.
          blurOnSubmit={false}
          onBlur={() => onBlur()}
          placeholderTextColor={colors.text.placeholder}
          secureTextEntry={isMasked}
          style={[styles.input, { color: colors.text.primary, fontFamily: typography.bodyText.fontFamily }]}
          {...props}
        />
        {secureTextEntry && (
          <Pressable
            accessibilityHint={t('text_input.secure_input.a11y_hint')}
            accessibilityLabel={toggleLabel}
            accessibilityRole="button"
            onPress={toggle}
            style={styles.toggle}
          >
            <BodyText color={colors.text.link} maxFontSizeMultiplier={1.5} sizes={[14]}>
              {toggleLabel}
            </BodyText>
          </Pressable>
        )}
      </View>
      {error ? <FieldError message={error} /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  field: { gap: 7, marginBottom: 20 },
  box: { flexDirection: 'row', borderWidth: 1, borderRadius: 10 },
  input: { flex: 1, minWidth: 0, minHeight: 48, paddingHorizontal: 12, borderRadius: 10, fontSize: 16 },
  toggle: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 12 },
});
