import { tellBackend } from './backendDevice';
import type { SettingsPages } from './contract';

export const settingsPages: SettingsPages = {
  openApp: () => tellBackend('settingsPages', 'openApp'),
  openNotifications: () => tellBackend('settingsPages', 'openNotifications'),
};
