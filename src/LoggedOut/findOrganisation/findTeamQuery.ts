import { graphql } from '@/state/graphql';

export const FIND_TEAM_QUERY = graphql(`
  query FindTeam($email: String!) {
    findTeam(email: $email)
  }
`);
