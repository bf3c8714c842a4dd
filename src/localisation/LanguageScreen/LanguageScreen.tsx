import { useNavigation } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RadioMenu, RadioMenuItem } from '@/design/Menu';
import { ErrorModal, useModalState } from '@/design/Modal';
import { showToast } from '@/design/Toast';
import { network } from '@/platform/network';

import { useTranslation } from '../i18n';
import { changeAppLanguage, pendingAppLanguage } from './changeAppLanguage';
import { languageOptions } from './languageOptions';

const MARGIN = 16;

export default function LanguageScreen() {
  const { t, i18n } = useTranslation(['account', 'shared']);
  const { bottom, left, right } = useSafeAreaInsets();
  const navigation = useNavigation();
  const current = i18n.language;
  const nextLanguage = useSyncExternalStore(pendingAppLanguage.onChange, pendingAppLanguage.current);
  const selected = nextLanguage ?? current;
  const offlineModal = useModalState();
  const errorModal = useModalState();

  const { isInternetReachable } = useSyncExternalStore(network.onChange, network.current);
  const { setShow: setShowOffline } = offlineModal;
  useEffect(() => {
    if (isInternetReachable !== null) setShowOffline(!isInternetReachable);
  }, [isInternetReachable, setShowOffline]);

  const selectLanguage = async (tag: string) => {
    if (tag === current || (await changeAppLanguage(tag, current))) return;
    if (navigation.isFocused()) errorModal.openModal();
    else showToast({ text: t('shared:errors.messages.something_wrong'), type: 'error' });
  };

  const closeScreen = () => {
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
        onCloseModal={closeScreen}
        show={offlineModal.show}
        subtitle={t('language.offline_state.body')}
        title={t('language.offline_state.title')}
      />
      {/* iOS can't show two dialogs at the same time. */}
      <ErrorModal onCloseModal={errorModal.closeModal} show={errorModal.show && !offlineModal.show} />
      <RadioMenu>
        {languageOptions.map(({ value, label }, index) => (
          <RadioMenuItem
            // Prevents a second language change while the first is pending. If the first change failed, it would
            // restore the old language and undo the second change.
            disabled={nextLanguage !== null}
            isPending={value === nextLanguage}
            isLastItem={index === languageOptions.length - 1}
            isSelected={value === selected}
            key={value}
            label={label}
            onPress={() => void selectLanguage(value)}
            testID={`${value}-radio`}
          />
        ))}
      </RadioMenu>
    </ScrollView>
  );
}
