import { StyleSheet } from 'react-native';

import { AlertRegion } from '@/design/accessibility';
import { Button } from '@/design/Button';
import PaddedContentContainer from '@/design/ContentContainer';
import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

interface CourseErrorProps {
  message?: string;
  /** Omit this handler if a retry would fail too. The retry button is then hidden. */
  onRetry?: () => void;
}

export const CourseErrorMessage = ({ message = 'Oops, an error occurred!', onRetry }: CourseErrorProps) => {
  const { t } = useTranslation('shared');

  return (
    <PaddedContentContainer fillParent style={styles.centred}>
      <AlertRegion>
        <BodyText align="center" sizes={[FontSizes.fontSize16]}>
          {message}
        </BodyText>
      </AlertRegion>
      {onRetry && <Button onPress={onRetry} title={t('errors.section_error.retry_button.text')} />}
    </PaddedContentContainer>
  );
};

const styles = StyleSheet.create({
  centred: { justifyContent: 'center', gap: 24 },
});
