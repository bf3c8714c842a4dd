import type { ConversationTheme } from './subject';

export const sleepTheme: ConversationTheme = {
  words:
    /\b(sleep|sleeping|slept|asleep|sleepless|insomnia|awake|tired|exhausted|nightmares?|bedtime|(?<!good )nights?)\b/,
  followUp: 'Last time we talked about your nights. How have you slept since?',
  replies: [
    [
      'Bad nights make everything heavier, so it’s good that you bring it up.\n\nWhich part is hardest for you: falling asleep, waking up in between, or the morning after?',
    ],
    ['Thank you, that helps me to picture it. What does the last hour before bed usually look like?'],
    [
      'That’s more common than it feels at three in the morning. Here is something slow for tonight. You can’t do it wrong, and you needn’t hear the end.',
      { short: 'let-the-day-go' },
      'What would make it easy to try?',
    ],
    [
      'One thing that helps many people: **get up at the same time every day**, also after a bad night, and go to bed when you’re sleepy.\n\nWhich time could you keep, even at the weekend?',
    ],
    [
      'If your head gets busy as soon as the light is off, write tomorrow’s list before you go to bed. Then it can wait on paper instead of in you. What would stand first on yours?',
    ],
    [
      'Some nights stay bad, and then resting counts too. If you’re wide awake for long, get up, keep the light low, and go back when you feel sleepy. Some people like a sound for company:',
      { category: 'sleep-sounds' },
      'What could you do in that time that’s dull and pleasant?',
    ],
    [
      'Give a change a week or two before you judge it. And if most of your nights are still bad after a month, please tell your doctor, because a lot can be done about it. Which change would you like to begin with?',
    ],
  ],
};
