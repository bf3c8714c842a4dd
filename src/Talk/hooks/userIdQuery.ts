import { graphql } from '@/state/graphql';

export const TALK_USER_ID_QUERY = graphql(`
  query userQueryForTalkUpcomingBookingsAndRequests {
    user {
      id
    }
  }
`);
