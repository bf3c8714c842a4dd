import { graphql } from '@/state/graphql';

export const SERIES_QUESTIONNAIRE_ANSWERS_QUERY = graphql(`
  query seriesQuestionnaireAnswers($seriesId: String!, $slug: String!) {
    singleSeries(slug: $slug) {
      id
      title
    }
    seriesQuestionnaireAnswers(seriesId: $seriesId) {
      edges {
        node {
          id
          beforeSeriesCompletionAnswer
          afterSeriesCompletionAnswer
        }
        relatedQuestion {
          id
          questionText
          scale {
            id
            minimumValue
            maximumValue
          }
        }
      }
    }
  }
`);
