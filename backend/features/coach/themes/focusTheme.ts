import type { ConversationTheme } from './subject';

export const focusTheme: ConversationTheme = {
  words:
    /\b(focus|focused|focusing|concentrate|concentrating|concentration|distracted|distractions?|procrastinat(e|ing|ion)|deadlines?|productive|overwhelmed|too much to do|to-?do)\b/,
  followUp: 'Last time it was hard to keep your mind on one thing. How is that going?',
  replies: [
    [
      'Some days the mind is a room with all its windows open. That happens to everybody. Which one thing would you be glad to have done by tonight?',
    ],
    [
      'Let’s look at that one alone, and let the rest wait outside. What is its first step, so small that it takes two minutes?',
    ],
    [
      'Here is some company for the next twenty minutes. Begin when it begins, and stop when it stops, however far you got.',
      { short: 'one-thing-for-twenty-minutes' },
      'What will you have in front of you when you press play?',
    ],
    ['Whatever you got done counts, half of it too. What pulled you away most often?'],
    [
      'Good to know. You can’t stop every interruption, but you can put one of them out of reach for half an hour. Which one goes first?',
    ],
    [
      'Pauses are part of the work. Look out of the window, drink something, and let your eyes go far away.',
      { short: 'rest-your-eyes' },
      'When was your last real break?',
    ],
    [
      'When everything is urgent, it’s fair to go through it with somebody:\n\n- what may come a week later\n- what another person could take over\n- where good enough is enough\n\nWho would be the right one to ask?',
    ],
  ],
};
