interface KnownFault {
  /** What is wrong, and why. */
  wrong: string;
  pattern: RegExp;
  screens: string[];
}

/** A screen may have these until they are mended, which its test then tells. */
export const knownFaults: KnownFault[] = [
  {
    wrong: 'The footer lies over the text above it, and the progress bar has no name.',
    pattern: /A screen’s content|aria-progressbar-name/,
    screens: ['bars'],
  },
  { wrong: 'Buttons that wait or are disabled are pale.', pattern: /color-contrast/, screens: ['buttons'] },
  {
    wrong: 'With large text a card keeps its height and cuts its duration and title.',
    pattern: /large text/,
    screens: ['cards'],
  },
  {
    wrong: 'The banner is pale, and its parts and the error view don’t grow with large text.',
    pattern: /color-contrast|large text/,
    screens: ['offline'],
  },
  {
    wrong: 'The player’s bar has no name, its times don’t grow, and its mail link looks like the text around it.',
    pattern: /aria-progressbar-name|large text|colour alone/,
    screens: ['player'],
  },
];
