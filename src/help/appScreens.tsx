import { PlaceholderScreen } from '@/Common/PlaceholderScreen';
import { useTranslation } from '@/localisation';

export const TevoliHelpRootScreen = () => {
  const { t } = useTranslation('navigation');

  return <PlaceholderScreen title={t('main_navigator.tabs.help')} />;
};

export const HelpContentRootScreen = () => <PlaceholderScreen title="Help" />;
export const HelpContentScreen = () => <PlaceholderScreen title="HelpContentFolder" />;
export const HelpEapServiceScreen = () => <PlaceholderScreen title="HelpEapService" />;
export const HelpEapServiceContacts = () => <PlaceholderScreen title="HelpEapServiceContacts" />;
