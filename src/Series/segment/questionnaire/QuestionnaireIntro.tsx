import type { ReactNode } from 'react';

import { Button } from '@/design/Button';
import { useTranslation } from '@/localisation';

import { useUserFirstName } from '../../data/useUserFirstName';
import { QuestionnaireTextPage } from './QuestionnaireTextPage';

interface QuestionnaireIntroProps {
  header: ReactNode;
  seriesTitle: string;
  isInitialQuestionnaire: boolean;
  onBegin: () => void;
}

export const QuestionnaireIntro = ({
  header,
  seriesTitle,
  isInitialQuestionnaire,
  onBegin,
}: QuestionnaireIntroProps) => {
  const { t } = useTranslation('courses');
  const { firstName = '' } = useUserFirstName();
  const welcome = isInitialQuestionnaire
    ? t('segment.questionnaire.intro.body_1.course_start', {
        first_name: firstName || t('segment.questionnaire.intro.fallback_first_name'),
        course_title: seriesTitle,
      })
    : t('segment.questionnaire.intro.body_1.course_end', { first_name: firstName, course_title: seriesTitle });

  return (
    <QuestionnaireTextPage
      header={header}
      paragraphs={[welcome, t('segment.questionnaire.intro.body_2'), t('segment.questionnaire.intro.body_3')]}
    >
      <Button onPress={onBegin} title={t('segment.questionnaire.intro.begin_button.label')} />
    </QuestionnaireTextPage>
  );
};
