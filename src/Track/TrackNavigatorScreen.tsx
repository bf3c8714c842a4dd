import { PlaceholderScreen } from '@/Common/PlaceholderScreen';
import { useTranslation } from '@/localisation';

const TrackNavigatorScreen = () => {
  const { t } = useTranslation('navigation');

  return <PlaceholderScreen title={t('main_navigator.tabs.track')} />;
};

export default TrackNavigatorScreen;
