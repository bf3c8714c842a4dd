import { FlatList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { DataStates } from '@/Common/DataStates';
import { AlertRegion } from '@/design/accessibility';
import { Button } from '@/design/Button';
import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { trackContainerStyle } from '../Container';
import type { CheckIn } from '../moods/checkIns';
import { CheckInEntry, CheckInListSeparator } from '../moodsTab/CheckInEntry';
import { useCheckInPages } from './useCheckInPages';

const LoadError = () => {
  const { t } = useTranslation('track');

  return (
    <AlertRegion>
      <BodyText align="center" sizes={[FontSizes.fontSize16]}>
        {t('moods.checkin_scores.all_checkins.error_text')}
      </BodyText>
      <BodyText align="center" sizes={[FontSizes.fontSize16]}>
        {t('moods.checkin_scores.all_checkins.try_again_text')}
      </BodyText>
    </AlertRegion>
  );
};

const renderEntry = ({ item }: { item: CheckIn }) => <CheckInEntry {...item} />;

export const AllCheckInsScreen = () => {
  const { t } = useTranslation('track');
  const { dataStatesProps, checkIns, hasNextPage, status, loadMore } = useCheckInPages();

  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.screen}>
      <DataStates
        {...dataStatesProps}
        error={
          <View style={[trackContainerStyle, styles.centred]}>
            <LoadError />
          </View>
        }
      >
        <FlatList
          ItemSeparatorComponent={CheckInListSeparator}
          ListFooterComponent={
            hasNextPage ? (
              <>
                <CheckInListSeparator />
                <View style={styles.footer}>
                  {status === 'failed' && <LoadError />}
                  <Button
                    loading={status === 'loading'}
                    onPress={loadMore}
                    title={t('moods.checkin_scores.checkin_scores_screen.more_checkins_button.text')}
                  />
                </View>
              </>
            ) : null
          }
          contentContainerStyle={trackContainerStyle}
          data={checkIns}
          keyExtractor={({ id }) => id}
          renderItem={renderEntry}
        />
      </DataStates>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  centred: { justifyContent: 'center' },
  footer: { gap: 20 },
});
