import { useNavigation } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { formStyle } from '@/design/ContentContainer';
import { MenuItemButton } from '@/design/Menu';
import { ErrorModal, useModalState } from '@/design/Modal';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { showToast } from '@/design/Toast';
import { network } from '@/platform/network';

import { useTranslation } from '../i18n';
import getUserLocale from '../locale/userLocale';
import { changeAppLanguage, languageToCome } from './changeAppLanguage';
import { languageOptions } from './languageOptions';

const MARGIN = 16;

interface ChoiceProps {
  isSelected: boolean;
  /** Chosen, and not there yet. */
  isComing: boolean;
  testID: string;
}

/** Shows a choice. The row around it is what is pressed. */
const RadioButton = ({ isSelected, isComing, testID }: ChoiceProps) => {
  const { border, brand, staticPalette } = useTheme().colors;

  return (
    <View
      aria-hidden
      style={[styles.ring, { borderColor: isSelected ? staticPalette.indigo : border.secondary }]}
      testID={testID}
    >
      {isComing && <ActivityIndicator color={brand.primary} />}
      {isSelected && !isComing && <View style={[styles.dot, { backgroundColor: staticPalette.indigo }]} />}
    </View>
  );
};

export default function LanguageScreen() {
  const { t } = useTranslation(['account', 'shared']);
  const { colors, typography } = useTheme();
  const { bottom, left, right } = useSafeAreaInsets();
  const navigation = useNavigation();
  const current = getUserLocale();
  const coming = useSyncExternalStore(languageToCome.onChange, languageToCome.current);
  const selected = coming ?? current;
  const offlineModal = useModalState();
  const errorModal = useModalState();

  const { isInternetReachable } = useSyncExternalStore(network.onChange, network.current);
  const { setShow: setShowOffline } = offlineModal;
  useEffect(() => {
    if (isInternetReachable !== null) setShowOffline(!isInternetReachable);
  }, [isInternetReachable, setShowOffline]);

  const choose = async (tag: string) => {
    if (tag === current || (await changeAppLanguage(tag, current))) return;
    if (navigation.isFocused()) errorModal.openModal();
    else showToast({ text: t('shared:errors.messages.something_wrong'), type: 'error' });
  };

  const leave = () => {
    offlineModal.closeModal();
    navigation.goBack();
  };

  return (
    <ScrollView
      contentContainerStyle={{
        paddingTop: MARGIN,
        paddingBottom: bottom + MARGIN,
        paddingLeft: left + MARGIN,
        paddingRight: right + MARGIN,
      }}
    >
      <ErrorModal
        onCloseModal={leave}
        show={offlineModal.show}
        subtitle={t('language.offline_state.body')}
        title={t('language.offline_state.title')}
      />
      {/* One dialog at a time: an iPhone shows no second one above the first. */}
      <ErrorModal onCloseModal={errorModal.closeModal} show={errorModal.show && !offlineModal.show} />
      <View
        accessibilityRole="radiogroup"
        style={[formStyle, styles.card, { backgroundColor: colors.background.secondary }]}
      >
        {languageOptions.map(({ value, label }, index) => (
          <MenuItemButton
            accessibilityLabel={label}
            accessibilityRole="radio"
            aria-busy={value === coming}
            aria-checked={value === selected}
            // A failure of the first of two changes would undo the second.
            disabled={coming !== null}
            isLastItem={index === languageOptions.length - 1}
            key={value}
            onPress={() => void choose(value)}
            style={coming !== null && value !== coming && styles.waiting}
          >
            <BodyText sizes={[typography.fontSizes.fontSize14]} style={styles.label}>
              {label}
            </BodyText>
            <RadioButton isComing={value === coming} isSelected={value === selected} testID={`${value}-radio`} />
          </MenuItemButton>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, borderRadius: 14 },
  waiting: { opacity: 0.5 },
  label: { flex: 1 },
  ring: { width: 35, height: 35, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 17.5 },
  dot: { width: 28, height: 28, borderRadius: 14 },
});
