import { useTranslation } from '@/localisation';

import { FeatureUnavailable } from '../../components/notices/FeatureUnavailable';
import type { useAssistantVersionSupport } from './useAssistantVersionSupport';

const texts = { failed: 'something_went_wrong', unsupported: 'non_supported_app_version' } as const;

interface Props {
  assistant: ReturnType<typeof useAssistantVersionSupport>;
  hideLeaveButton?: boolean;
}

/** Replaces the features of the AI coach until the server confirms that the coach supports this version of the app. */
export const AssistantVersionNotice = ({ assistant: { support, checkAgain }, hideLeaveButton }: Props) => {
  const { t } = useTranslation('assistant');

  if (support === 'supported') return null;
  if (support === 'loading') return <FeatureUnavailable isLoading />;
  return (
    <FeatureUnavailable
      hideLeaveButton={hideLeaveButton}
      onTryAgain={support === 'failed' ? checkAgain : undefined}
      subtitle={t(`${texts[support]}.subtitle`)}
      title={t(`${texts[support]}.title`)}
    />
  );
};
