import { ScrollView } from 'react-native';

import type { AnchoredScrollViewProps } from './contract';

const afterFirstChild = { minIndexForVisible: 1 };

export const AnchoredScrollView = (props: AnchoredScrollViewProps) => (
  <ScrollView {...props} maintainVisibleContentPosition={afterFirstChild} />
);
