import { PlaceholderScreen } from '@/Common/PlaceholderScreen';
import { useTranslation } from '@/localisation';

const TevoliHelpRootScreen = () => {
  const { t } = useTranslation('navigation');

  return <PlaceholderScreen title={t('main_navigator.tabs.help')} />;
};

export default TevoliHelpRootScreen;
