import { graphql } from '@/state/graphql';

export const WELLBEING_CATEGORY_CONTENT_QUERY = graphql(`
  query WellbeingTrackerRecommendationForCategoryScoreScreen($input: IndexRecommendationInput!) {
    indexRecommendation(input: $input) {
      id
      content
    }
  }
`);
