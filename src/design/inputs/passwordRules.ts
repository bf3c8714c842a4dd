/** In the order in which people read them. */
export const passwordRules = ['length', 'specialchar', 'numbers', 'uppercase', 'lowercase'] as const;

export type PasswordRule = (typeof passwordRules)[number];

const patterns: Record<PasswordRule, RegExp> = {
  length: /^[^]{8,24}$/,
  specialchar: /[^A-Za-z0-9]/,
  numbers: /[0-9]/,
  uppercase: /[A-Z]/,
  lowercase: /[a-z]/,
};

/** Whether each rule is met. Without a password none is judged. */
export type PasswordValidationResult = Record<PasswordRule, boolean | undefined>;

export const getValidationResult = (password?: string): PasswordValidationResult => {
  const judge = (rule: PasswordRule) => (password ? patterns[rule].test(password) : undefined);
  return {
    length: judge('length'),
    specialchar: judge('specialchar'),
    numbers: judge('numbers'),
    uppercase: judge('uppercase'),
    lowercase: judge('lowercase'),
  };
};

/** True without a password too: whether one is needed is the form's own question. */
export const isPasswordValid = (password?: string) => !Object.values(getValidationResult(password)).includes(false);

type SharedKey =
  | `password_validator.labels.${PasswordRule}`
  | 'password_accessibility.error_digest.preamble'
  | 'password_accessibility.error_digest.and';

/** For screen readers: one sentence on the rules that aren't met yet, or null. */
export const generateErrorDigest = (
  result: PasswordValidationResult,
  t: (key: `shared:${SharedKey}`) => string,
): string | null => {
  const labels = passwordRules
    .filter((rule) => !result[rule])
    .map((rule) => t(`shared:password_validator.labels.${rule}`));
  const last = labels.length > 1 ? `, ${t('shared:password_accessibility.error_digest.and')} ${labels.pop()}` : '';
  return labels.length > 0
    ? `${t('shared:password_accessibility.error_digest.preamble')} ${labels.join(', ')}${last}`
    : null;
};
