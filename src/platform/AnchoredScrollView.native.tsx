import { ScrollView } from 'react-native';

import type { AnchoredScrollViewProps } from './contract';

export const AnchoredScrollView = ({ firstHeld, ...props }: AnchoredScrollViewProps) => (
  <ScrollView {...props} maintainVisibleContentPosition={{ minIndexForVisible: firstHeld }} />
);
