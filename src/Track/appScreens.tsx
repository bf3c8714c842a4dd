import { PlaceholderScreen } from '@/Common/PlaceholderScreen';
import { useTranslation } from '@/localisation';

export const TrackNavigatorScreen = () => {
  const { t } = useTranslation('navigation');

  return <PlaceholderScreen title={t('main_navigator.tabs.track')} />;
};

export const AboutScreen = () => <PlaceholderScreen title="WellbeingAbout" />;
export const QuestionnaireNavigatorScreen = () => <PlaceholderScreen title="WellbeingQuestionnaireNavigator" />;
export const CategoryScoreScreen = () => <PlaceholderScreen title="WellbeingCategoryScore" />;
export const MoodTrackerNavigator = () => <PlaceholderScreen title="MoodTrackerNavigator" />;
export const AllCheckInsScreen = () => <PlaceholderScreen title="AllCheckInsScores" />;
