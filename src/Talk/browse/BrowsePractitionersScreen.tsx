import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { usePractitionerFilters } from '../filters/PractitionerFiltersProvider';
import { PractitionerCardList } from './PractitionerCardList';

export const BrowsePractitionersScreen = () => {
  const navigation = useNavigation();
  const { dispatch } = usePractitionerFilters();

  // The next look at the list begins without filters.
  useEffect(() => navigation.addListener('beforeRemove', () => dispatch({ type: 'clear' })), [navigation, dispatch]);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <PractitionerCardList />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
