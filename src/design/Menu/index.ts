export { Menu as default } from './Menu';
export { MenuItemButton } from './MenuItemButton';
export { MenuItemsWrapper } from './MenuItemsWrapper';
export { RadioMenu, RadioMenuItem } from './RadioMenu';
