import { openSettings } from 'react-native-permissions';

import type { SystemSettings } from './contract';

export const systemSettings: SystemSettings = {
  areAvailable: true,
  openAppSettings: () => openSettings('application'),
  openNotificationSettings: () => openSettings('notifications'),
};
