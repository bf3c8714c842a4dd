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

let clearMessages = () => {};

/** The coach's provider gives what empties its conversation. Until then there is none. */
export const setClearAssistantMessages = (clear: () => void) => {
  clearMessages = clear;
};

/** The next person must not find what this one told the coach. */
export const clearAssistantMessages = () => clearMessages();
