import { View } from 'react-native';

import type { Icon } from '@/design/icons';

interface Props {
  icon: Icon;
  size: number;
  tintColor: string;
}

export const TabBarIcon = ({ icon: TabIcon, size, tintColor }: Props) => (
  <View>
    <TabIcon aria-hidden height={size} primaryColor={tintColor} secondaryColor={tintColor} width={size} />
  </View>
);
