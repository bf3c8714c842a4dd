import { graphql } from '@/state/graphql';

/** Whom the coach and Home greet, and how far the person got with the coach's welcome. */
export const ASSISTANT_USER_QUERY = graphql(`
  query User {
    user {
      id
      firstName
      onboardingStatus {
        value
      }
    }
  }
`);

interface HeldConversation {
  forgetPerson: () => void;
  hasUnsent: () => boolean;
}

let conversation: HeldConversation | undefined;

/** The coach's provider gives it. Until then there is none. */
export const setAssistantConversation = (held: HeldConversation) => {
  conversation = held;
};

/** The next person must not find what this one told the coach. */
export const clearAssistantMessages = () => conversation?.forgetPerson();

/** Whether somebody has told the coach something that the service doesn't have yet. */
export const hasUnsentMessages = () => conversation?.hasUnsent() ?? false;
