import { PlaceholderScreen } from '@/Common/PlaceholderScreen';
import { useTranslation } from '@/localisation';

export const TalkNavigatorScreen = () => {
  const { t } = useTranslation('navigation');

  return <PlaceholderScreen title={t('main_navigator.tabs.talk')} />;
};

export const TalkLocationAreas = () => <PlaceholderScreen title="TalkLocationAreas" />;
export const TalkPractitionerFilters = () => <PlaceholderScreen title="TalkPractitionerFilters" />;
export const PractitionerBookingNavigator = () => <PlaceholderScreen title="PractitionerBookingNavigator" />;
