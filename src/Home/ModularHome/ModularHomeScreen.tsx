import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { HomeRouteName } from '@/app/navigation/routeNames';
import { ASSISTANT_USER_QUERY } from '@/Assistant/core';
import { DataStates, useDataStates } from '@/Common/DataStates';
import { Button, ButtonVariant } from '@/design/Button';
import { BodyText, FeatureText, HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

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
  const { t } = useTranslation(['homepage', 'shorts']);
  const { colors, typography } = useTheme();
  const navigation = useNavigation();
  const user = useQuery(ASSISTANT_USER_QUERY);
  const states = useDataStates(user);
  const firstName = user.data?.user?.firstName;

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SafeAreaView edges={['top', 'left', 'right']} style={styles.filling}>
        <FeatureText
          accessibilityRole="header"
          color={colors.text.primary}
          sizes={[24]}
          style={{ fontFamily: typography.fontFamilies.Inter }}
          weight={typography.fontWeights.semiBold}
        >
          {firstName ? t('navigation.title_personal', { name: firstName }) : t('navigation.title_generic')}
        </FeatureText>
        <DataStates {...states} error={<ErrorState onRetry={states.onRetry} />} />
        <Button
          onPress={() => navigation.navigate(HomeRouteName.Favourites)}
          title={t('shorts:favourites_screen.title')}
          variant={ButtonVariant.Ghost}
        />
      </SafeAreaView>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: 20 },
  filling: { flexGrow: 1 },
  error: { gap: 12, marginTop: 32 },
});
