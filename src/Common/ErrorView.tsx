import { StyleSheet } from 'react-native';

import { AlertRegion } from '@/design/accessibility';
import { Button } from '@/design/Button';
import PaddedContentContainer from '@/design/ContentContainer';
import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

interface Props {
  title?: string;
  onNavigateBack?: () => unknown;
}

/** A full-screen error message with an optional back button. */
export const ErrorView = ({ title, onNavigateBack }: Props) => {
  const { t } = useTranslation(['shared', 'navigation']);

  return (
    <PaddedContentContainer fillParent style={styles.centred}>
      <AlertRegion style={styles.title}>
        <BodyText align="center" sizes={[FontSizes.fontSize24]}>
          {title || t('errors.messages.generic')}
        </BodyText>
      </AlertRegion>
      {onNavigateBack && (
        <Button onPress={() => onNavigateBack()} title={t('navigation:header.back_button.a11y_label')} />
      )}
    </PaddedContentContainer>
  );
};

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  title: { marginBottom: 32 },
});
