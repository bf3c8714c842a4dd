import { graphql } from '@/state/graphql';

export const IMPACT_QUESTIONNAIRE_FRAGMENT = graphql(`
  fragment impactQuestionnaireFragment on Series @_unmask {
    impactQuestionnaire {
      id
      version
      questions {
        ... on FixedResponseQuestion {
          id
          text
          uiType
          responseOptions {
            id
            label
          }
        }
      }
    }
  }
`);

export const SINGLE_SERIES_QUERY = graphql(
  `
    query SingleSeries($slug: String!) {
      singleSeries(slug: $slug) {
        id
        title
        subtitle
        isNotAnonymised
        slug
        seriesDays {
          id
        }
        questions {
          id
          questionText
          scale {
            id
            minimumValue
            maximumValue
          }
        }
        ...impactQuestionnaireFragment
      }
    }
  `,
  [IMPACT_QUESTIONNAIRE_FRAGMENT],
);

export const RECORD_SERIES_QUESTIONNAIRE_RESPONSES_MUTATION = graphql(`
  mutation RecordSeriesQuestionnaireResponses($input: RecordSeriesQuestionnaireResponsesInput!) {
    recordSeriesQuestionnaireResponses(input: $input) {
      code
      success
    }
  }
`);

export const RECORD_COURSE_IMPACT_QUESTIONNAIRE_MUTATION = graphql(`
  mutation RecordCourseImpactQuestionnaireResponses($input: RecordCourseImpactQuestionnaireInput!) {
    recordCourseImpactQuestionnaireResponses(input: $input) {
      code
      success
    }
  }
`);
