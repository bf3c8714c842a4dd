import { PlaceholderScreen } from '@/Common/PlaceholderScreen';
import { useTranslation } from '@/localisation';

const TalkNavigatorScreen = () => {
  const { t } = useTranslation('navigation');

  return <PlaceholderScreen title={t('main_navigator.tabs.talk')} />;
};

export default TalkNavigatorScreen;
