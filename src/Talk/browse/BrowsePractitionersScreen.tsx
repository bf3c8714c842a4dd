import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';

import { usePractitionerFilters } from '../filters/PractitionerFiltersProvider';
import { PractitionerCardList } from './PractitionerCardList';

interface BrowsePractitionersScreenProps {
  /** A session that is booked by now comes first. */
  refetchUpcoming: () => Promise<unknown>;
  /** Which look at Talk this is. */
  visit: number;
}

export const BrowsePractitionersScreen = ({ refetchUpcoming, visit }: BrowsePractitionersScreenProps) => {
  const { dispatch } = usePractitionerFilters();
  useRefetchOnFocus(refetchUpcoming, false);

  // The next look at the list begins without filters.
  useEffect(() => () => dispatch({ type: 'clear' }), [visit, dispatch]);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <PractitionerCardList visit={visit} />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
