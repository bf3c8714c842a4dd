import type { BackendFeature } from '../feature';
import { adviceCards } from './adviceCards';
import { handleCoachRequest } from './handleCoachRequest';
import type { MessagePart } from './parts';
import { pastConversation } from './pastConversation';
import { connectVoiceCall } from './rooms';
import { showSurvey } from './showSurvey';

declare module '../../content' {
  interface Content {
    /** Whether users can chat with the AI coach. `null` if the service can't determine this. */
    isCoachSupported: boolean | null;
    /** Milliseconds between two words of the AI coach's written reply. With 0, the whole reply arrives at once. */
    coachWordPause: number;
    /** Milliseconds of silence after which the AI coach ends a voice call. */
    coachPatience: number;
    /** Prepared replies, which the AI coach sends next regardless of what the user writes. */
    nextCoachReplies: MessagePart[][];
  }
}

export const coachFeature: BackendFeature = {
  content: {
    adviceCards,
    isCoachSupported: true,
    coachWordPause: 140,
    coachPatience: 30_000,
    nextCoachReplies: [],
  },
  people: { 'person-maya': { conversation: pastConversation } },
  paths: { '/chat': handleCoachRequest, '/surveys': showSurvey },
  sockets: { '/rooms': connectVoiceCall },
  main: {
    Query: { assistantSupported: (_root, _args, { world }) => ({ supported: world.isCoachSupported }) },
  },
};
