import type { ConversationTheme } from './subject';

export const cookingTheme: ConversationTheme = {
  words: /\b(cook|cooking|recipes?|(for|make) (breakfast|lunch|dinner|supper))\b/,
  replies: [
    [
      'Something warm from one pan: eggs with whatever vegetables are there, or pasta with lemon and a handful of peas. Ten minutes at the stove are a break as well. What have you got in the kitchen?',
    ],
  ],
};
