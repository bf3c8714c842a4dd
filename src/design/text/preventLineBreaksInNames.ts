import type { ReactNode } from 'react';

/** An invisible character that prevents a line break. */
const WORD_JOINER = '\u2060';

/**
 * Matches the Japanese title "さん" and the name before it. The name starts where the script changes, for example from
 * hiragana to kanji.
 */
const NAME = /(?:[㐀-鿿々]+|[ァ-ヾ]+|[ぁ-ゖ]+|\S)さん/g;
const FURTHER_LETTER = /(?!^)[ぁ-ゖァ-ヾ㐀-鿿]/g;

/**
 * Prevents line breaks within Japanese names by inserting invisible characters. Screen readers get the original text,
 * because the invisible characters might make them spell the name letter by letter.
 */
export const preventLineBreaksInNames = (text: ReactNode) =>
  typeof text === 'string' && text.includes('さん')
    ? {
        accessibilityLabel: text,
        children: text.replace(NAME, (name) => name.replace(FURTHER_LETTER, `${WORD_JOINER}$&`)),
      }
    : { children: text };
