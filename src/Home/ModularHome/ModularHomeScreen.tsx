import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { HomeRouteName } from '@/app/navigation/routeNames';
import { ASSISTANT_USER_QUERY } from '@/Assistant/core';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { Button, ButtonVariant } from '@/design/Button';
import { BodyText, HeadingText } from '@/design/text';
import { useTranslation } from '@/localisation';

import { MainNavHeader } from '../header/MainNavHeader';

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
  const { t } = useTranslation('shorts');
  const navigation = useNavigation();
  const states = useDataStates(useQuery(ASSISTANT_USER_QUERY));

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SafeAreaView edges={['top', 'left', 'right']} style={styles.page}>
        <MainNavHeader showGreetingTitle />
        <View style={styles.content}>
          <DataStates {...states} error={<ErrorState onRetry={states.onRetry} />} />
          <Button
            onPress={() => navigation.navigate(HomeRouteName.Favourites)}
            title={t('favourites_screen.title')}
            variant={ButtonVariant.Ghost}
          />
        </View>
      </SafeAreaView>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, paddingHorizontal: 20 },
  error: { gap: 12, marginBottom: 24 },
});
