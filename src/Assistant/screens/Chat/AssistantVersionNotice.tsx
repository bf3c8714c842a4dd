import { useTranslation } from '@/localisation';

import { FeatureUnavailable } from '../../components/notices/FeatureUnavailable';
import type { useAssistantAvailability } from './useAssistantAvailability';

const texts = { failed: 'something_went_wrong', unsupported: 'non_supported_app_version' } as const;

interface Props {
  assistant: ReturnType<typeof useAssistantAvailability>;
  hideLeaveButton?: boolean;
}

/** Shown instead of the AI coach until the server confirms that the coach supports this version of the app. */
export const AssistantVersionNotice = ({ assistant: { availability, checkAgain }, hideLeaveButton }: Props) => {
  const { t } = useTranslation('assistant');

  if (availability === 'supported') return null;
  if (availability === 'loading') return <FeatureUnavailable isLoading />;
  return (
    <FeatureUnavailable
      hideLeaveButton={hideLeaveButton}
      onTryAgain={availability === 'failed' ? checkAgain : undefined}
      subtitle={t(`${texts[availability]}.subtitle`)}
      title={t(`${texts[availability]}.title`)}
    />
  );
};
