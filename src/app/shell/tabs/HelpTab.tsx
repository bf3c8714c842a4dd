import { ErrorBoundary, ErrorViewContext } from '@/app/navigation/ErrorBoundary';
import { ScreenError } from '@/Common/ScreenError';
import { useTranslation } from '@/localisation';

import { help } from '../features';

const TevoliHelpRootScreen = help.screen((screens) => screens.TevoliHelpRootScreen);

const HelpError = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation('help');
  return <ScreenError notice={t('country_picker.error.body')} onRetry={onRetry} />;
};

/** Whoever needs help learns whom to call, also where the screen's files didn't come before the connection went. */
export const HelpTab = () => (
  <ErrorViewContext value={HelpError}>
    <ErrorBoundary>
      <TevoliHelpRootScreen />
    </ErrorBoundary>
  </ErrorViewContext>
);
