import type { SettingsPages } from './contract';

export const settingsPages: SettingsPages = {
  areAvailable: false,
  openApp: async () => undefined,
  openNotifications: async () => undefined,
};
