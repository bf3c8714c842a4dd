import getUserLocale from './userLocale';

/** A heading's name as it stands within a sentence, where only German keeps the capitals of nouns. */
export const writeWithinSentence = (name: string, tag = getUserLocale()) =>
  tag.startsWith('de') ? name : name.toLocaleLowerCase(tag);

/** Turkish has a dot on its capital "İ", and Greek capitals go without accents. */
export const writeInCapitals = (text: string, tag = getUserLocale()) => text.toLocaleUpperCase(tag);
