import { StyleSheet, View } from 'react-native';

import { useFeatureFlag } from '@/app/featureFlags';
import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { ENVIRONMENT } from '@/env';
import { getUserLocale } from '@/localisation';
import { device } from '@/platform/device';

const sizes = [FontSizes.fontSize14];

/** Which app this is, for whoever asks for technical support. */
export const ReleaseName = () => (
  <View style={styles.block}>
    <BodyText align="center" sizes={sizes}>
      {`Tevoli ${device.appVersion} (${device.buildNumber})`}
    </BodyText>
    {useFeatureFlag('show-environment') && (
      <BodyText align="center" sizes={sizes}>
        {`${ENVIRONMENT} - ${getUserLocale()}`}
      </BodyText>
    )}
  </View>
);

const styles = StyleSheet.create({ block: { padding: 20 } });
