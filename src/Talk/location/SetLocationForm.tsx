import { StyleSheet, View } from 'react-native';

import { DataStates, useDataStates } from '@/Common/DataStates';
import LoadingIndicator from '@/design/Loading';

import { LocationFields, type LocationFieldsProps } from './LocationFields';
import { useLocationData } from './useLocationData';
import { usePractitionerCountries } from './usePractitionerCountries';

/** Asks where the person lives, and saves it. */
export const SetLocationForm = (props: Pick<LocationFieldsProps, 'onSubmitSuccess' | 'ctaButtonText'>) => {
  const { countries, ...offered } = usePractitionerCountries();
  const { userId, ...stored } = useLocationData();
  const states = useDataStates({
    data: offered.loading ? undefined : userId,
    error: offered.error ?? stored.error,
    loading: stored.loading,
    refetch: () => Promise.all([offered.refetch(), stored.refetch()]),
  });

  return (
    <DataStates
      {...states}
      placeholder={
        <View style={styles.waiting}>
          <LoadingIndicator />
        </View>
      }
    >
      {userId && <LocationFields {...props} countries={countries} stored={stored} userId={userId} />}
    </DataStates>
  );
};

const styles = StyleSheet.create({
  // As high as the form at its highest, so that a sheet doesn't jump.
  waiting: { justifyContent: 'center', minHeight: 356 },
});
