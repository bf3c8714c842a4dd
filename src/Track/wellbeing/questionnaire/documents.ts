import { WELLBEING_SCORE_FRAGMENT } from '@/Services/Track/Wellbeing/documents';
import { graphql } from '@/state/graphql';

export const WELLBEING_QUESTIONNAIRE_QUERY = graphql(`
  query getIndexQuestionnaireQuestions {
    getIndexQuestionnaireQuestions {
      version
      questions {
        id
        questionText
        preQuestionText
        scale {
          maximum
          minimum
          responseOptions {
            id
            responseLabel
          }
        }
      }
    }
  }
`);

export const SUBMIT_MUTATION = graphql(
  `
    mutation saveTevoliIndexResponses($input: SaveTevoliIndexResponsesInput!) {
      saveTevoliIndexResponses(input: $input) {
        wellbeingTrackerScore {
          ...WellbeingScore
        }
      }
    }
  `,
  [WELLBEING_SCORE_FRAGMENT],
);
