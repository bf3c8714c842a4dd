import type { ConversationTheme } from './subject';

export const badDayTheme: ConversationTheme = {
  words:
    /\b(bad day|rough day|hard day|awful|terrible|horrible|rubbish|miserable|sad|cry|crying|cried|lonely|alone|upset|fed up|went wrong|disappointed|failed|failure|feeling (low|down)|feel (low|down))\b/,
  followUp: 'Last time you’d had a hard day. How are you now?',
  replies: [
    [
      'I’m sorry, that sounds hard. You don’t have to make anything of it here. Which moment of today is still with you?',
    ],
    [
      'That would weigh on anybody. Thank you for telling me. What would you need most right now: to let it out, some distraction, or a bit of comfort?',
    ],
    [
      'Here are three minutes in which nobody wants anything from you, and there’s nothing to get right.',
      { short: 'hand-on-heart' },
      'How are you after it?',
    ],
    [
      'We’re often much harder on ourselves than on anybody else. If a good friend had had this day, what would you tell them?',
    ],
    [
      'A bad day wants small things: something warm to drink, a shower, ten minutes of fresh air. Which one can you have within the hour?',
    ],
    [
      'You don’t need to explain your day to have company. “Today was rubbish, tell me something nice” is a complete message. Who would you send it to?',
    ],
    [
      'You looked after yourself by talking about it. If there are many days like this one, please don’t wait until it gets worse: somebody in [Talk](/talk) has time for you. What are you hoping for tomorrow?',
    ],
  ],
};
