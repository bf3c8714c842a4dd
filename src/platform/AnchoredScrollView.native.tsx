import { ScrollView } from 'react-native';

import type { AnchoredScrollViewProps } from './contract';

export const AnchoredScrollView = ({ firstAnchoredIndex, ...props }: AnchoredScrollViewProps) => (
  <ScrollView {...props} maintainVisibleContentPosition={{ minIndexForVisible: firstAnchoredIndex }} />
);
