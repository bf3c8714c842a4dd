import type { ConversationTheme } from './subject';

export const worryTheme: ConversationTheme = {
  words:
    /\b(worr(y|ies|ied|ying)|anxious|anxiety|nervous|panic|panicking|stress|stressed|stressful|overthink|overthinking|thoughts|afraid|scared|fear)\b/,
  followUp: 'Last time there was a worry that kept coming back. How is it today?',
  replies: [
    [
      'That sounds tiring to carry around. Worry likes to talk about everything at once, so let’s give it one subject. Which thought comes back most often?',
    ],
    [
      'Thank you for putting it into words. That alone can make it a little smaller. When it shows up, where in your body do you notice it first?',
    ],
    [
      'Let’s give your body a moment before we go on thinking. It takes three minutes, and you can keep your eyes open.',
      { short: 'when-worry-is-loud' },
      'How do you feel afterwards?',
    ],
    [
      'Some worries ask for a step, others only for attention. If there’s something you could do this week, we make it small. If not, we practise putting it down for today.\n\nWhich kind is yours?',
    ],
    [
      'A worry tells you what might go wrong, and leaves out that you’d find a way. Think of a time when something did go wrong. What helped you through?',
    ],
    [
      'You could give the worry an appointment: **fifteen minutes, at the same time each day**, with a pen and paper. When it comes earlier, tell it when you’ll have time. Which time of the day would suit you?',
    ],
    [
      'You don’t have to solve all of it today. If it’s there on most days, or keeps you from things you like, a person can do more than I can, and you’ll find somebody in [Talk](/talk). What would make the rest of today a little lighter?',
    ],
  ],
};
