import type { SystemSettings } from './contract';

export const systemSettings: SystemSettings = {
  areAvailable: false,
  openAppSettings: async () => undefined,
  openNotificationSettings: async () => undefined,
};
