import { View } from 'react-native';

import {
  type Icon,
  NavHomeActive,
  NavHomeInactive,
  NavTalkCalendar,
  NavTalkCalendarActive,
  NavTrack,
  NavTrackActive,
  PhoneHandset,
  PhoneHandsetActive,
  StackPerspective,
  StackPerspectiveActive,
} from '@/design/icons';

interface Props {
  icon: Icon;
  size: number;
  tintColor: string;
}

const TabBarIcon = ({ icon: TabIcon, size, tintColor }: Props) => (
  <View>
    <TabIcon aria-hidden height={size} primaryColor={tintColor} secondaryColor={tintColor} width={size} />
  </View>
);

const createIcon =
  (active: Icon, inactive: Icon) =>
  ({ focused, color }: { focused: boolean; color: string }) => (
    <TabBarIcon icon={focused ? active : inactive} size={24} tintColor={color} />
  );

export const tabBarIcons = {
  home: createIcon(NavHomeActive, NavHomeInactive),
  talk: createIcon(NavTalkCalendarActive, NavTalkCalendar),
  explore: createIcon(StackPerspectiveActive, StackPerspective),
  track: createIcon(NavTrackActive, NavTrack),
  help: createIcon(PhoneHandsetActive, PhoneHandset),
};
