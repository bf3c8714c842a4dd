import { ScrollView } from 'react-native';

import type { PositionKeepingScrollViewProps } from './contract';

export const PositionKeepingScrollView = ({
  firstChildIndexToKeepInPlace,
  ...props
}: PositionKeepingScrollViewProps) => (
  <ScrollView {...props} maintainVisibleContentPosition={{ minIndexForVisible: firstChildIndexToKeepInPlace }} />
);
