import { HeaderShownContext } from '@react-navigation/elements';
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { RouteName } from '@/app/navigation/routeNames';
import { AlertRegion } from '@/design/accessibility';
import { formWidthStyle } from '@/design/ContentContainer';
import { SectionError } from '@/design/loaders';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';
import { clearCachedQueries } from '@/Services/clearCachedQueries';

import { MainNavBackButton } from './BackButton';
import { useIsOffline } from './offline';

/**
 * Whether the screen needs a back button. The tabs don't need one, except for the AI coach's tab, which hides the tab
 * bar.
 */
const needsBackButton = (navigation: NavigationProp<ParamListBase> | undefined): boolean => {
  if (!navigation) return false;
  const { type, index, routes } = navigation.getState();
  const hidesTabs = routes[index]?.name === RouteName.AssistantNavigator;
  return hidesTabs || (type === 'stack' && index > 0) || needsBackButton(navigation.getParent());
};

/**
 * Shown instead of a screen, or the whole app, that failed to render. Also tells the user where to get help in an
 * emergency.
 */
export const ScreenError = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation(['shared', 'help']);
  const { background } = useTheme().colors;
  const isDisconnected = useIsOffline();
  const hasHeader = useContext(HeaderShownContext);
  const navigation = useContext(NavigationContext);

  const retry = () => {
    // The cached data may have caused the error. Without a connection, the cache is kept because the app can't fetch
    // the data again.
    if (!isDisconnected) clearCachedQueries();
    onRetry();
  };

  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: background.primary }]}>
      {!hasHeader && needsBackButton(navigation) && <MainNavBackButton style={styles.back} />}
      <ScrollView contentContainerStyle={styles.centred}>
        <View style={formWidthStyle}>
          <SectionError onRetry={retry} />
          <AlertRegion style={styles.notice}>
            <BodyText align="center">{t('help:country_picker.emergency')}</BodyText>
          </AlertRegion>
        </View>
      </ScrollView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  back: { alignSelf: 'flex-start', marginLeft: 16 },
  centred: { flexGrow: 1, justifyContent: 'center' },
  notice: { marginTop: 8, paddingHorizontal: 16 },
});
