import { StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import { FeatureUnavailable } from '../../components/notices/FeatureUnavailable';
import { HeaderButtons } from '../../components/notices/HeaderButtons';
import { ChatScreen } from './ChatScreen';
import { useAssistantSupport } from './useAssistantSupport';

const texts = { failed: 'something_went_wrong', unsupported: 'non_supported_app_version' } as const;

/** Below the input, and enough for an iPhone's bar. The buttons of some Android phones take more. */
const ROOM_BELOW = 24;

/** The chat, or why there is none. */
export const ChatScreenVersionWrapper = () => {
  const { t } = useTranslation('assistant');
  const { primary } = useTheme().colors.background;
  const { bottom } = useSafeAreaInsets();
  const { support, askAgain } = useAssistantSupport();

  return (
    <SafeAreaView
      edges={support === 'supported' ? ['left', 'right'] : undefined}
      style={[styles.screen, { backgroundColor: primary }]}
    >
      {support === 'supported' && (
        <View style={[styles.chat, { paddingBottom: Math.max(0, bottom - ROOM_BELOW) }]}>
          <ChatScreen />
        </View>
      )}
      {support === 'loading' && (
        <>
          <HeaderButtons includeAboutButton={false} top={0} />
          <FeatureUnavailable isLoading />
        </>
      )}
      {(support === 'failed' || support === 'unsupported') && (
        <FeatureUnavailable
          onTryAgain={support === 'failed' ? askAgain : undefined}
          subtitle={t(`${texts[support]}.subtitle`)}
          title={t(`${texts[support]}.title`)}
        />
      )}
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // On a tablet the lines would be too long to read.
  chat: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 680 },
});
