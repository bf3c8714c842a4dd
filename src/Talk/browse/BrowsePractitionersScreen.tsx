import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';

import { usePractitionerFilters } from '../filters/PractitionerFiltersProvider';
import { PractitionerCardList } from './PractitionerCardList';

interface BrowsePractitionersScreenProps {
  /** A session that is booked by now comes first. */
  refetchUpcoming: () => Promise<unknown>;
}

export const BrowsePractitionersScreen = ({ refetchUpcoming }: BrowsePractitionersScreenProps) => {
  const navigation = useNavigation();
  const { dispatch } = usePractitionerFilters();
  useRefetchOnFocus(refetchUpcoming, false);

  // The next look at the list begins without filters.
  useEffect(() => navigation.addListener('beforeRemove', () => dispatch({ type: 'clear' })), [navigation, dispatch]);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <PractitionerCardList />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
