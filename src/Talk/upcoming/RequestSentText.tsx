import { StyleSheet, View } from 'react-native';

import { openUrl } from '@/app/navigation/openUrl';
import { BodyText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { FontSizes } from '@/design/tokens';
import { SUPPORT_SITE_URL } from '@/env';
import { Trans } from '@/localisation';

import type { EventData } from '../meeting/getEventData';

export const RequestSentText = ({ data: { firstName, lastName } }: { data: EventData }) => (
  <View style={styles.paragraphs}>
    <Trans
      components={{
        p: <BodyText sizes={[FontSizes.fontSize14]} />,
        link_text: (
          <TextLink
            onPress={() => {
              openUrl(SUPPORT_SITE_URL).catch(() => undefined);
            }}
            sizes={[FontSizes.fontSize14]}
          />
        ),
      }}
      i18nKey="talk:session.request_sent.text"
      values={{ firstName, lastName }}
    />
  </View>
);

const styles = StyleSheet.create({
  paragraphs: { gap: 8 },
});
