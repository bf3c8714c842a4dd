import { graphql } from '@/state/graphql';

export const USER_LOGIN_DATES_QUERY = graphql(`
  query GetUserLoginDates {
    user {
      id
      lastLogin
      activationDate
    }
  }
`);
