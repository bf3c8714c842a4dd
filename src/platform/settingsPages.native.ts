import { openSettings } from 'react-native-permissions';

import type { SettingsPages } from './contract';

export const settingsPages: SettingsPages = {
  openApp: () => openSettings('application'),
  openNotifications: () => openSettings('notifications'),
};
