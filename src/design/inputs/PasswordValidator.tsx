import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTranslation } from '@/localisation/i18n';

import { HideAccessibilityElements } from '../accessibility';
import { CheckUnticked, Success } from '../icons';
import { BodyText } from '../text';
import { useTheme } from '../theme';
import { passwordRules, type PasswordValidationResult } from './passwordRules';

/** Whether an error was found in the password. "match" means that the password breaks a rule. */
type ErrorMatch = 'noMatch' | 'match' | 'indeterminate';

export const matchError = (isRuleMet?: boolean): { matchValue: ErrorMatch } => {
  if (isRuleMet === undefined) return { matchValue: 'indeterminate' };
  return { matchValue: isRuleMet ? 'noMatch' : 'match' };
};

export const ValidatorMatch = ({ matchValue, children }: PropsWithChildren<{ matchValue: ErrorMatch }>) => {
  const { border, staticPalette, text } = useTheme().colors;
  const isMet = matchValue === 'noMatch';

  return (
    <View style={styles.row}>
      {isMet ? (
        <Success
          height={19}
          primaryColor={border.success}
          secondaryColor={staticPalette.white}
          style={styles.icon}
          width={19}
        />
      ) : (
        <CheckUnticked height={19} style={styles.icon} width={19} />
      )}
      <BodyText color={isMet ? text.primary : text.secondary} sizes={[14]} style={styles.label}>
        {children}
      </BodyText>
    </View>
  );
};

/**
 * Lists the password rules and ticks those that the password meets. Screen readers get the text of
 * `generateErrorDigest` instead.
 */
export const PasswordValidator = (result: PasswordValidationResult) => {
  const { t } = useTranslation('shared');

  return (
    <HideAccessibilityElements style={styles.list}>
      {passwordRules.map((rule) => (
        <ValidatorMatch key={rule} {...matchError(result[rule])}>
          {t(`password_validator.labels.${rule}`)}
        </ValidatorMatch>
      ))}
    </HideAccessibilityElements>
  );
};

const styles = StyleSheet.create({
  list: { marginBottom: 6 },
  row: { minWidth: 160, flexDirection: 'row', alignItems: 'center', marginBottom: 12 },
  icon: { marginRight: 4 },
  label: { flexShrink: 1 },
});
