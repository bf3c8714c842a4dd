import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { BodyText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { FontSizes } from '@/design/tokens';
import { TALK_BOOKING_HELP_ARTICLE_URL } from '@/env';
import { Trans } from '@/localisation';
import { device } from '@/platform/device';

const openArticle = () => void openUrl(TALK_BOOKING_HELP_ARTICLE_URL).catch(logException);

/**
 * Line of text that contains a link to a help article. Screen readers treat the line as a single element, so the whole
 * line is the link if a screen reader is on.
 */
export const BookingHelpLink = () => {
  const isScreenReaderOn = useSyncExternalStore(
    device.isScreenReaderEnabled.onChange,
    device.isScreenReaderEnabled.current,
  );

  return (
    <BodyText
      sizes={[FontSizes.fontSize12]}
      style={styles.line}
      {...(isScreenReaderOn && { accessibilityRole: 'link', onPress: openArticle })}
    >
      <Trans
        components={{ styled_link: <TextLink onPress={openArticle} sizes={[FontSizes.fontSize12]} /> }}
        i18nKey="talk:booking_flow.practitioner_request.need_help"
      />
    </BodyText>
  );
};

const styles = StyleSheet.create({
  line: { marginVertical: 16 },
});
