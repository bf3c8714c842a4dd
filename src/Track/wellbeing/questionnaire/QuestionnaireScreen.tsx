import { useQuery } from '@apollo/client/react';

import { ErrorView } from '@/Common/ErrorView';
import LoadingIndicator from '@/design/Loading';

import { WELLBEING_QUESTIONNAIRE_QUERY } from './documents';
import { Questionnaire } from './Questionnaire';
import { readQuestionnaireQuestions } from './questions';

export const QuestionnaireScreen = () => {
  const { data, loading } = useQuery(WELLBEING_QUESTIONNAIRE_QUERY);
  const questionnaire = data?.getIndexQuestionnaireQuestions;
  const questions = readQuestionnaireQuestions(questionnaire);

  if (loading) return <LoadingIndicator />;
  if (questions.length === 0) return <ErrorView />;
  return <Questionnaire questions={questions} version={questionnaire?.version ?? null} />;
};
