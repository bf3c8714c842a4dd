import { openSettings } from 'react-native-permissions';

import type { SettingsPages } from './contract';

export const settingsPages: SettingsPages = {
  areAvailable: true,
  openAppSettings: () => openSettings('application'),
  openNotificationSettings: () => openSettings('notifications'),
};
