import { useQuery } from '@apollo/client/react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { lazyScreen } from '@/app/navigation/lazyScreen';
import { ASSISTANT_USER_QUERY } from '@/Assistant/core';
import { useDataStates } from '@/Common/DataStates';
import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { Button } from '@/design/Button';
import { contentContainerStyle } from '@/design/ContentContainer';
import { BodyText, HeadingText } from '@/design/text';
import { useTranslation } from '@/localisation';

import { MainNavHeader } from '../header/MainNavHeader';
import { useIsHeadingNarrow } from './pieces/carouselMeasures';
import { CarouselPlaceholder } from './pieces/CarouselPlaceholder';

const Placeholders = () => (
  <View style={styles.placeholders}>
    <CarouselPlaceholder cardSize="small" displayInColumn={useIsHeadingNarrow()} />
    <CarouselPlaceholder />
    <CarouselPlaceholder cardSize="small" />
  </View>
);

const HomeSections = lazyScreen(() => import('./HomeSections'), Placeholders);

const ErrorState = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation('homepage');

  return (
    <View accessibilityRole="alert" style={styles.error}>
      <HeadingText>{t('modular_homepage.error_state.title')}</HeadingText>
      <BodyText>{t('modular_homepage.error_state.subtitle')}</BodyText>
      <Button onPress={onRetry} title={t('modular_homepage.error_state.try_again_button.label')} />
    </View>
  );
};

export const ModularHomeScreen = () => {
  const user = useQuery(ASSISTANT_USER_QUERY);
  const { show, onRetry } = useDataStates(user);
  useRefetchOnFocus(user.refetch, false);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <MainNavHeader showGreetingTitle style={styles.header} />
        <View style={styles.content}>{show === 'error' ? <ErrorState onRetry={onRetry} /> : <HomeSections />}</View>
      </ScrollView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...contentContainerStyle, flexGrow: 1 },
  header: { minHeight: 40, marginHorizontal: 0 },
  content: { paddingTop: 32, paddingBottom: 90 },
  placeholders: { gap: 60 },
  error: { gap: 12 },
});
