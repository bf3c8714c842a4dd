import type { GestureResponderEvent } from 'react-native';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';
import HTMLFragment from '@/design/HTMLFragment';
import { FontSizes, LineHeights } from '@/design/tokens';

const openLink = (_: GestureResponderEvent, url: string) => {
  track('help-resource-link-clicked', { resourceLinkUrl: url });
  void openUrl(url).catch(logException);
};

const font = { fontSize: FontSizes.fontSize16, lineHeight: LineHeights.lineHeight24 };

export const HelpHTML = ({ html }: { html: string }) => (
  <HTMLFragment fontStyle={font} html={html} onLinkPress={openLink} />
);
