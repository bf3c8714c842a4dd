import { StyleSheet } from 'react-native';

import { AlertRegion } from '@/design/accessibility';
import PaddedContentContainer from '@/design/ContentContainer';
import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

/** Shown instead of a screen that can't load its data offline. The screen reappears when the device is online again. */
export const OfflineErrorView = () => {
  const { t } = useTranslation('shared');

  return (
    <PaddedContentContainer fillParent style={styles.centred}>
      <AlertRegion>
        <BodyText align="center" sizes={[FontSizes.fontSize24]} style={styles.title}>
          {t('offline_error.messages.no_internet')}
        </BodyText>
        <BodyText align="center" sizes={[FontSizes.fontSize16]}>
          {t('offline_error.messages.try_again')}
        </BodyText>
      </AlertRegion>
    </PaddedContentContainer>
  );
};

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  title: { marginBottom: 8 },
});
