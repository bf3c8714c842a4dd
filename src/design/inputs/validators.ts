import { i18n } from '@/localisation/i18n';

/** Answers what is wrong with a field's text, if anything. */
export type Validator = (value?: string) => string | undefined;

interface Options {
  message?: string;
}

const WORD = String.raw`[^<>()[\]\\.,;:\s@"]+`;
const EMAIL = new RegExp(
  String.raw`^(${WORD}(\.${WORD})*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]+)$`,
  'i',
);
const LONGEST_EMAIL = 254;

export const isValidEmail = (text: string) => EMAIL.test(text);

export const isRequired =
  ({ message = i18n.t('shared:forms.validate_fields.field_required') }: Options = {}): Validator =>
  (value) =>
    value ? undefined : message;

export const isEmail =
  ({ message = i18n.t('shared:forms.validate_fields.invalid_email') }: Options = {}): Validator =>
  (value = '') =>
    value.length <= LONGEST_EMAIL && isValidEmail(value) ? undefined : message;
