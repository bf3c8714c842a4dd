import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BubbleLoader, SectionError } from '@/design/loaders';
import { useTheme } from '@/design/theme';

import { NoSearchResultsView } from './NoSearchResultsView';
import { ResultsList } from './ResultsList';
import { useOpenSearchResult } from './useOpenSearchResult';
import type { ExploreSearchState } from './useExploreSearch';

const Centred = ({ children }: { children: ReactNode }) => (
  <ScrollView contentContainerStyle={styles.area} keyboardShouldPersistTaps="handled">
    <View style={styles.centred}>{children}</View>
  </ScrollView>
);

export const ResultsSection = ({ term, sessionId, status, totalCount, pages, enter, retry }: ExploreSearchState) => {
  const { primary } = useTheme().colors;
  const openHit = useOpenSearchResult({ term, sessionId });
  const hits = pages.edges.flatMap((edge) => (edge?.node ? { node: edge.node, rank: edge.rank } : []));

  if (term === '') return null;
  if (status === 'failed') {
    return (
      <Centred>
        <SectionError onRetry={retry} />
      </Centred>
    );
  }
  if (status === 'searching') {
    return (
      <Centred>
        <BubbleLoader bubbleColor={primary} size={12} />
      </Centred>
    );
  }
  if (totalCount !== undefined && hits.length === 0) {
    return (
      <Centred>
        <NoSearchResultsView onSelectSuggestion={enter} term={term} />
      </Centred>
    );
  }
  return <ResultsList hits={hits} onOpen={openHit} pages={pages} />;
};

const styles = StyleSheet.create({
  area: { flexGrow: 1 },
  centred: { justifyContent: 'center', minHeight: '75%', marginHorizontal: 30 },
});
