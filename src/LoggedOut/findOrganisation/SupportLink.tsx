import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import type { ResponsiveTextProps } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { SUPPORT_EMAIL } from '@/env';

const writeToSupport = () => void openUrl(`mailto:${SUPPORT_EMAIL}`).catch(logException);

export const SupportLink = (props: ResponsiveTextProps) => <TextLink {...props} onPress={writeToSupport} />;
