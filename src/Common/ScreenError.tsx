import { HeaderShownContext } from '@react-navigation/elements';
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { RouteName } from '@/app/navigation/routeNames';
import { AlertRegion } from '@/design/accessibility';
import { formStyle } from '@/design/ContentContainer';
import { SectionError } from '@/design/loaders';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';
import { clearCachedQueries } from '@/Services/clearCachedQueries';

import { MainNavBackButton } from './BackButton';
import { useIsDisconnected } from './offline';

/** Whether another screen lies below. Beside it the tabs are still there, unless it's the coach's, which hides them. */
const isAboveAnother = (navigation: NavigationProp<ParamListBase> | undefined): boolean => {
  if (!navigation) return false;
  const { type, index, routes } = navigation.getState();
  const hidesTabs = routes[index]?.name === RouteName.AssistantNavigator;
  return hidesTabs || (type === 'stack' && index > 0) || isAboveAnother(navigation.getParent());
};

/** In place of a screen that could not be drawn, or of the whole app. Whoever needs help learns whom to call. */
export const ScreenError = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation(['shared', 'help']);
  const { background } = useTheme().colors;
  const isDisconnected = useIsDisconnected();
  const hasHeader = useContext(HeaderShownContext);
  const navigation = useContext(NavigationContext);

  const retry = () => {
    // The screen may have failed over something that is stored. Without a connection nothing would come in its place.
    if (!isDisconnected) clearCachedQueries();
    onRetry();
  };

  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: background.primary }]}>
      {!hasHeader && isAboveAnother(navigation) && <MainNavBackButton style={styles.back} />}
      <ScrollView contentContainerStyle={styles.centred}>
        <View style={formStyle}>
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
