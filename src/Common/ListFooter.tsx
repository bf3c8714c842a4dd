import { View } from 'react-native';

import LoadingIndicator from '@/design/Loading';

const awaitingPage = { height: 100 };

interface ListFooterProps {
  loading: boolean;
  hasNextPage: boolean;
}

/**
 * The footer keeps its height after a page has failed to load. If it collapsed, the list would reach its end again and
 * request the same page in an endless loop.
 */
export const ListFooter = ({ loading, hasNextPage }: ListFooterProps) => (
  <View style={(loading || hasNextPage) && awaitingPage}>{loading && <LoadingIndicator size="small" />}</View>
);
