import { graphql } from '@/state/graphql';

const CHECK_IN_SCORES = graphql(`
  fragment CheckInScores on CheckIn @_unmask {
    id
    createdAt
    dateCreated
    feelings {
      id
      name
    }
    mood
    moodId
    note
  }
`);

export const CHECK_IN_SCORES_QUERY = graphql(
  `
    query getCheckInScores {
      lastMonthCheckins: checkins(timeframe: MONTH) {
        id
        mood
        moodId
      }
      allCheckins: checkins {
        ...CheckInScores
      }
    }
  `,
  [CHECK_IN_SCORES],
);

export const PAGINATED_CHECK_IN_SCORES_QUERY = graphql(
  `
    query paginatedCheckInScores($first: Int, $after: String) {
      paginatedCheckIns: checkIns(first: $first, after: $after) {
        edges {
          node {
            ...CheckInScores
          }
        }
        pageInfo {
          hasNextPage
          endCursor
        }
      }
    }
  `,
  [CHECK_IN_SCORES],
);

export const MOODS_FEELINGS_QUERY = graphql(`
  query MoodsFeelings {
    checkinFeelings {
      id
      name
    }
  }
`);

export const CREATE_CHECK_IN_MUTATION = graphql(`
  mutation CreateCheckIn($input: CreateCheckInInput!) {
    createCheckIn(input: $input) {
      checkIn {
        id
        feelings {
          name
        }
        mood
        note
      }
    }
  }
`);
