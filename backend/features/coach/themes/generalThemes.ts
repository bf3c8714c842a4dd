import type { ConversationTheme } from './subject';

/** Replies to messages that match no theme, or whose theme has no replies left. */
export const fallbackTheme: ConversationTheme = {
  words: /^$/,
  followUp: 'It’s good to see you again. How have you been since we last talked?',
  replies: [
    ['Thank you for telling me. Take your time, there’s no right place to begin. What is on your mind most?'],
    ['I’m with you. How long has it been like this?'],
    ['Thank you for saying it. What has helped before, even if it was only a little?'],
    ['Imagine that it’s slightly better in a week, no miracle. What would you notice first?'],
    [
      'Let’s keep it small enough for an ordinary day. Sometimes a good question helps to find the first step, and there are some here:',
      { category: 'grow' },
      'What is one thing you could do before tomorrow evening?',
    ],
  ],
};

export const greetingTheme: ConversationTheme = {
  words: /^(hi|hello|hey|good (morning|afternoon|evening))\b/,
  replies: [['Hello, it’s good to have you here. How are you, really?']],
};

export const thanksTheme: ConversationTheme = {
  words: /\b(thanks|thank you|goodnight|good night|bye)\b/,
  replies: [
    ['You’re welcome, and I’m glad you wrote. Is there anything else that you’d like to leave here today?'],
    ['I’m here, now and at any later hour. What would do you good next?'],
  ],
};
