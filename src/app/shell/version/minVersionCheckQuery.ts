import { graphql } from '@/state/graphql';

export const MIN_VERSION_CHECK_QUERY = graphql(`
  query MinimumVersionCheck($input: MinimumVersionCheckInput!) {
    minimumVersionCheck(input: $input) {
      meetsMinimumVersion
    }
  }
`);
