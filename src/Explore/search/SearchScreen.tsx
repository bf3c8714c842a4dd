import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { track } from '@/app/tracking';
import { KeyboardAvoidingView } from '@/design/inputs';
import { useTheme } from '@/design/theme';

import { ResultsSection } from './ResultsSection';
import { SearchBar } from './SearchBar';
import { useExploreSearch } from './useExploreSearch';

export const SearchScreen = () => {
  const { background } = useTheme().colors;
  const search = useExploreSearch();
  const { term, totalCount, enter } = search;

  return (
    <KeyboardAvoidingView keyboardVerticalOffset={0} style={[styles.filling, { backgroundColor: background.primary }]}>
      <SafeAreaView edges={['top']} style={{ backgroundColor: background.secondary }} />
      <SafeAreaView edges={['left', 'right']} style={styles.filling}>
        <SearchBar
          onAbort={(searchAbortMethod) =>
            track('search-aborted', {
              searchTerm: term,
              searchAbortMethod,
              searchResultCount: totalCount,
            })
          }
          onEnter={enter}
          term={term}
        />
        <View style={styles.filling} testID="search-screen-wrapper">
          <ResultsSection {...search} />
        </View>
      </SafeAreaView>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({ filling: { flex: 1 } });
