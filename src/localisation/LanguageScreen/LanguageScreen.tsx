import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MenuItemButton } from '@/design/Menu';
import { ErrorModal, useModalState } from '@/design/Modal';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { network } from '@/platform/network';

import { useTranslation } from '../i18n';
import getUserLocale from '../locale/userLocale';
import { changeAppLanguage } from './changeAppLanguage';
import { type LanguageOption, languageOptions, localeToLanguage } from './languageOptions';

/** Shows a choice. The row around it is what is pressed. */
const RadioButton = ({ isSelected, testID }: { isSelected: boolean; testID: string }) => {
  const { border, staticPalette } = useTheme().colors;

  return (
    <View
      aria-hidden
      style={[styles.ring, { borderColor: isSelected ? staticPalette.indigo : border.secondary }]}
      testID={testID}
    >
      {isSelected && <View style={[styles.dot, { backgroundColor: staticPalette.indigo }]} />}
    </View>
  );
};

const LanguageSelection = ({ currentLanguage }: { currentLanguage: LanguageOption }) => {
  const { t } = useTranslation('account');
  const { colors, typography } = useTheme();
  const { bottom, left, right } = useSafeAreaInsets();
  const navigation = useNavigation();
  const [selected, setSelected] = useState(currentLanguage);
  const [isChanging, setIsChanging] = useState(false);
  const offlineModal = useModalState();
  const errorModal = useModalState();

  const { isInternetReachable } = useSyncExternalStore(network.onChange, network.current);
  const { setShow: setShowOffline } = offlineModal;
  useEffect(() => {
    if (isInternetReachable !== null) setShowOffline(!isInternetReachable);
  }, [isInternetReachable, setShowOffline]);

  const choose = async (option: LanguageOption) => {
    // A failure of the first of two changes would undo the second.
    if (isChanging || option.value === selected.value) return;
    setSelected(option);
    setIsChanging(true);
    if (!(await changeAppLanguage(option.value, selected.value))) {
      setSelected(selected);
      errorModal.openModal();
    }
    setIsChanging(false);
  };

  const leave = () => {
    offlineModal.closeModal();
    navigation.goBack();
  };

  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom, paddingLeft: left, paddingRight: right }}>
      <ErrorModal
        onCloseModal={leave}
        show={offlineModal.show}
        subtitle={t('language.offline_state.body')}
        title={t('language.offline_state.title')}
      />
      {/* One dialog at a time: an iPhone shows no second one above the first. */}
      <ErrorModal onCloseModal={errorModal.closeModal} show={errorModal.show && !offlineModal.show} />
      <View accessibilityRole="radiogroup" style={[styles.card, { backgroundColor: colors.background.secondary }]}>
        {languageOptions.map((option, index) => (
          <MenuItemButton
            accessibilityLabel={option.label}
            accessibilityRole="radio"
            aria-checked={option.value === selected.value}
            isLastItem={index === languageOptions.length - 1}
            key={option.value}
            onPress={() => void choose(option)}
          >
            <BodyText sizes={[typography.fontSizes.fontSize14]} style={styles.label}>
              {option.label}
            </BodyText>
            <RadioButton isSelected={option.value === selected.value} testID={`${option.value}-radio`} />
          </MenuItemButton>
        ))}
      </View>
    </ScrollView>
  );
};

export default function LanguageScreen() {
  const currentLanguage = localeToLanguage(getUserLocale());
  return currentLanguage && <LanguageSelection currentLanguage={currentLanguage} />;
}

const styles = StyleSheet.create({
  card: { margin: 16, paddingHorizontal: 16, borderRadius: 14 },
  label: { flex: 1 },
  ring: { width: 35, height: 35, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 17.5 },
  dot: { width: 28, height: 28, borderRadius: 14 },
});
