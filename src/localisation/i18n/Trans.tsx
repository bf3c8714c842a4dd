import type { ParseKeys } from 'i18next';
import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import { i18n } from './instance';

interface Props {
  /** With its namespace: "logged_out:login.magic_link". */
  i18nKey: ParseKeys;
  /** What each tag of the text stands for, by the tag's name. The tag's words become its children. */
  components: Readonly<Record<string, ReactElement>>;
  values?: Readonly<Record<string, string | number>>;
  count?: number;
  context?: string;
}

const TAG = /<(\w+) *\/>|<(\w+)>([^]*?)<\/\2>/;

/** A text that holds tags. */
export const Trans = ({ i18nKey, components, values, count, context }: Props) => {
  const { t } = useTranslation();

  // Values come after the tags were found, or a "<" in a name would be taken for one.
  const fill = (text: string) =>
    i18n.services.interpolator?.interpolate(text, { ...values, count }, i18n.language, {}) ?? text;

  const draw = (text: string): ReactNode => {
    const match = TAG.exec(text);
    if (!match) return fill(text);
    const [whole, single, pair = '', words = ''] = match;
    const element = components[single ?? pair];
    return (
      <>
        {fill(text.slice(0, match.index))}
        {element && pair ? cloneElement(element, undefined, draw(words)) : (element ?? draw(words))}
        {draw(text.slice(match.index + whole.length))}
      </>
    );
  };

  return draw(t(i18nKey, { count, context, skipInterpolation: true }));
};
