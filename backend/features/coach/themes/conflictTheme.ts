import type { ConversationTheme } from './subject';

export const conflictTheme: ConversationTheme = {
  words:
    /\b(boss|manager|colleagues?|coworkers?|team|argument|argued?|arguing|fight|conflict|rude|shouted|yelled|unfair|feedback|difficult (talk|conversation)|say no|saying no)\b/,
  followUp: 'Last time there was some tension at work. What has happened since?',
  replies: [
    [
      'Tension with people you see every day is hard to leave behind in the evening. I’m glad you’re not turning it over alone. What is it about, in a sentence or two?',
    ],
    [
      'I can see why that stays with you. Leave their part aside for a moment. What does it bring up in you: anger, hurt, feeling overlooked, or something else?',
    ],
    [
      'Before you write or say anything, take a minute that belongs to you.',
      { short: 'before-you-press-send' },
      'What would you like them to understand, once it’s calmer?',
    ],
    [
      'This often opens a door, because it speaks about you and not about them:\n\n> When … happened, I felt …, and I’d like ….\n\nHow would yours begin?',
    ],
    [
      'Let’s sit in the other chair for a moment. You don’t have to agree with them. What might they have been worried about?',
    ],
    [
      'You may choose the moment. A quiet quarter of an hour, just the two of you, does more than a long message in the evening. When could that be?',
    ],
    [
      'You can’t decide how they take it, only how you say it, and you’re giving that real thought. If somebody treats you badly again and again, please don’t handle it by yourself: tell someone you trust at work, or find somebody in [Talk](/talk). What will you do for yourself after the conversation?',
    ],
  ],
};
