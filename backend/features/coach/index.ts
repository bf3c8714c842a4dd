import type { Feature } from '../feature';
import { adviceCards } from './adviceCards';
import { chat } from './chat';
import type { Part } from './parts';
import { pastConversation } from './pastConversation';
import { connectRoom } from './rooms';
import { surveys } from './surveys';

declare module '../../content' {
  interface Content {
    /** Null when the service doesn't know. */
    isCoachSupported: boolean | null;
    /** In milliseconds, between two words that it writes. With 0 a reply comes at once. */
    coachWordPause: number;
    /** In milliseconds. When nobody says anything for so long, it ends a call. */
    coachPatience: number;
    /** What it writes next, whatever it's told. */
    nextCoachReplies: Part[][];
  }
}

export const coach: Feature = {
  content: {
    adviceCards,
    isCoachSupported: true,
    coachWordPause: 140,
    coachPatience: 30_000,
    nextCoachReplies: [],
  },
  people: { 'person-maya': { conversation: pastConversation } },
  paths: { '/chat': chat, '/surveys': surveys },
  sockets: { '/rooms': connectRoom },
  main: {
    Query: { assistantSupported: (_root, _args, { world }) => ({ supported: world.isCoachSupported }) },
  },
};
