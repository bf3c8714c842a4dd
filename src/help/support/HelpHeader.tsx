import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, type Text, View } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';
import { MOBILE_PADDING } from '@/design/ContentContainer';
import { BodyText, HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { HelpCountryButton } from './HelpCountryButton';

interface Props {
  countryCode: string;
  eapDisplayName?: string | null;
  onClickCountryPicker: () => void;
}

export const HelpHeader = ({ countryCode, eapDisplayName, onClickCountryPicker }: Props) => {
  const { t } = useTranslation('help');
  const { semiBold } = useTheme().typography.fontWeights;
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef, timeout: 100 });

  return (
    <View style={styles.header}>
      <HeadingText align="center" ref={focusRef} sizes={[FontSizes.fontSize20]} weight={semiBold}>
        {t('help_header.title')}
      </HeadingText>
      {eapDisplayName && (
        <BodyText align="center" sizes={[FontSizes.fontSize14]}>
          {t('help_header.description', { eapDisplayName })}
        </BodyText>
      )}
      <HelpCountryButton countryCode={countryCode} onClick={onClickCountryPicker} />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingBottom: 24, paddingHorizontal: MOBILE_PADDING },
});
