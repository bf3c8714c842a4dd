import { type RouteProp, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet } from 'react-native';

import { SeriesRouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { Button } from '@/design/Button';
import { formWidthStyle, MOBILE_PADDING } from '@/design/ContentContainer';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { useSeriesDayId } from '../data/useSeriesDayId';
import type { SeriesParamList } from '../routes';
import { createProgressTabParams } from './createProgressTabParams';

/** Confirms that the server will send a reminder email. */
export const SeriesReminder = ({ route }: { route: RouteProp<SeriesParamList, 'SeriesReminder'> }) => {
  const { day, slug } = route.params;
  const { t } = useTranslation('courses');
  const { primary } = useTheme().colors.text;
  const navigation = useNavigation<NativeStackNavigationProp<SeriesParamList>>();
  const { seriesId } = useSeriesDayId({ slug, dayNumber: day });

  const viewProgress = () => {
    if (!navigation.isFocused()) return;
    track('series-reminder-view-progress-clicked', { seriesId });
    navigation.push(SeriesRouteName.SingleSeries, createProgressTabParams(route.params));
  };

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <BodyText
        align="center"
        color={primary}
        lineHeight={64}
        maxFontSizeMultiplier={1.3}
        sizes={[FontSizes.fontSize56]}
      >
        {t('reminder.title')}
      </BodyText>
      <BodyText align="center" sizes={[FontSizes.fontSize24]}>
        {t('reminder.body')}
      </BodyText>
      <Button onPress={viewProgress} style={styles.button} title={t('reminder.button.label')} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: { ...formWidthStyle, gap: 16, paddingTop: 40, paddingBottom: 24, paddingHorizontal: MOBILE_PADDING },
  button: { marginTop: 16 },
});
