import { graphql } from '@/state/graphql';

export const USER_ID_FOR_TALK_QUERY = graphql(`
  query userQueryForTalkUpcomingBookingsAndRequests {
    user {
      id
    }
  }
`);
