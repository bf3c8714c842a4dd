import { useNavigation } from '@react-navigation/native';
import { useEffect, useSyncExternalStore } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RadioMenu, RadioMenuItem } from '@/design/Menu';
import { ErrorModal, useModalState } from '@/design/Modal';
import { showToast } from '@/design/Toast';
import { network } from '@/platform/network';

import { useTranslation } from '../i18n';
import { changeAppLanguage, languageToCome } from './changeAppLanguage';
import { languageOptions } from './languageOptions';

const MARGIN = 16;

export default function LanguageScreen() {
  const { t, i18n } = useTranslation(['account', 'shared']);
  const { bottom, left, right } = useSafeAreaInsets();
  const navigation = useNavigation();
  const current = i18n.language;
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
      <RadioMenu>
        {languageOptions.map(({ value, label }, index) => (
          <RadioMenuItem
            // A failure of the first of two changes would undo the second.
            disabled={coming !== null}
            isComing={value === coming}
            isLastItem={index === languageOptions.length - 1}
            isSelected={value === selected}
            key={value}
            label={label}
            onPress={() => void choose(value)}
            testID={`${value}-radio`}
          />
        ))}
      </RadioMenu>
    </ScrollView>
  );
}
