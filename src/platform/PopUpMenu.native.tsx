import { MenuView } from '@react-native-menu/menu';

import type { PopUpMenuProps } from './contract';

export const PopUpMenu = ({ actions, theme, onSelect, onOpen, children }: PopUpMenuProps) => (
  <MenuView
    actions={[...actions]}
    onOpenMenu={onOpen}
    onPressAction={({ nativeEvent }) => onSelect(nativeEvent.event)}
    themeVariant={theme}
  >
    {children}
  </MenuView>
);
