import { FlatList, StyleSheet, View } from 'react-native';

import { DataStates } from '@/Common/DataStates';
import LoadingIndicator from '@/design/Loading';
import { useRespondToMinWidth } from '@/design/responsive';
import { useDeferredCells } from '@/design/useDeferredCells';

import type { Practitioner } from '../gateway/records';
import { ListHeader } from './ListHeader';
import { NoPractitioners } from './NoPractitioners';
import { PractitionerCard } from './PractitionerCard';
import { PRACTITIONER_LOAD_COUNT, usePractitioners } from './usePractitioners';

// One for good, or it would be drawn again with each card that comes.
const header = <ListHeader />;

const renderCard = ({ item }: { item: Practitioner }) => <PractitionerCard practitioner={item} />;

const renderHalf = ({ item }: { item: Practitioner }) => (
  <View style={styles.half}>
    <PractitionerCard practitioner={item} />
  </View>
);

export const PractitionerCardList = () => {
  const { states, practitioners, loading, hasNextPage, loadMore } = usePractitioners();

  // A photo as wide as a tablet would show no more than a nose.
  const columns = useRespondToMinWidth(1, { S: 2 });
  const Cell = useDeferredCells({ first: PRACTITIONER_LOAD_COUNT, height: 450 });

  return (
    <DataStates {...states}>
      <FlatList
        CellRendererComponent={Cell}
        columnWrapperStyle={columns > 1 && styles.row}
        contentContainerStyle={styles.list}
        data={practitioners}
        initialNumToRender={PRACTITIONER_LOAD_COUNT}
        key={columns}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={loading ? null : NoPractitioners}
        ListFooterComponent={
          // Keeps its height after a page that failed, or the list would count as longer and ask again without end.
          <View style={(loading || hasNextPage) && styles.footer}>{loading && <LoadingIndicator size="small" />}</View>
        }
        ListHeaderComponent={header}
        numColumns={columns}
        onEndReached={() => hasNextPage && !loading && void loadMore()}
        onEndReachedThreshold={0.2}
        renderItem={columns > 1 ? renderHalf : renderCard}
        windowSize={7}
      />
    </DataStates>
  );
};

const styles = StyleSheet.create({
  list: { paddingTop: 16, paddingHorizontal: 16 },
  row: { justifyContent: 'space-between' },
  half: { width: '48.5%' },
  footer: { height: 100 },
});
