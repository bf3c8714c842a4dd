import { graphql } from '@/state/graphql';

/** What a survey is told about whoever answers it. */
export const USER_FEEDBACK_QUERY = graphql(`
  query userFeedbackQuery {
    user {
      id
      locationData {
        name
      }
      organisation {
        subDomain
      }
      userType {
        name
      }
    }
  }
`);
