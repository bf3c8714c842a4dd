import type { SettingsPages } from './contract';

export const settingsPages: SettingsPages = {
  areAvailable: false,
  openAppSettings: async () => undefined,
  openNotificationSettings: async () => undefined,
};
