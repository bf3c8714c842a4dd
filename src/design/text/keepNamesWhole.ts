import type { ReactNode } from 'react';

/** Invisible, and no line breaks at it. */
const WORD_JOINER = '\u2060';

/** The letters before belong to the name as long as they are of one script. */
const NAME = /(?:[㐀-鿿々]+|[ァ-ヾ]+|[ぁ-ゖ]+|\S)さん/g;
const FURTHER_LETTER = /(?!^)[ぁ-ゖァ-ヾ㐀-鿿]/g;

/**
 * A Japanese line may break between any two letters, which would tear a name apart or leave its "さん" behind. Screen readers
 * get the text without the joiners, or they might read a name letter by letter.
 */
export const keepNamesWhole = (text: ReactNode) =>
  typeof text === 'string' && text.includes('さん')
    ? {
        accessibilityLabel: text,
        children: text.replace(NAME, (name) => name.replace(FURTHER_LETTER, `${WORD_JOINER}$&`)),
      }
    : { children: text };
