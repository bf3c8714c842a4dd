import { useTranslation } from '@/localisation';

import { FeatureUnavailable } from '../../components/notices/FeatureUnavailable';
import type { useAssistantSupport } from './useAssistantSupport';

const texts = { failed: 'something_went_wrong', unsupported: 'non_supported_app_version' } as const;

interface Props {
  assistant: ReturnType<typeof useAssistantSupport>;
  hideLeaveButton?: boolean;
}

/** Takes the place of what needs the coach until it is known to be supported. */
export const SupportNotice = ({ assistant: { support, askAgain }, hideLeaveButton }: Props) => {
  const { t } = useTranslation('assistant');

  if (support === 'supported') return null;
  if (support === 'loading') return <FeatureUnavailable isLoading />;
  return (
    <FeatureUnavailable
      hideLeaveButton={hideLeaveButton}
      onTryAgain={support === 'failed' ? askAgain : undefined}
      subtitle={t(`${texts[support]}.subtitle`)}
      title={t(`${texts[support]}.title`)}
    />
  );
};
