import { View } from 'react-native';

import LoadingIndicator from '@/design/Loading';

const awaitingPage = { height: 100 };

interface ListFooterProps {
  loading: boolean;
  hasNextPage: boolean;
}

/** Keeps its height after a page that failed, or the list would count as longer and ask again without end. */
export const ListFooter = ({ loading, hasNextPage }: ListFooterProps) => (
  <View style={(loading || hasNextPage) && awaitingPage}>{loading && <LoadingIndicator size="small" />}</View>
);
