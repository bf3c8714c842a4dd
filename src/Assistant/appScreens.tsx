export { AssistantNavigator } from './AssistantNavigator';
export { AboutModal } from './screens/About/AboutModal';
export { ClearChatModal } from './screens/ClearChat/ClearChatModal';
export { SettingsModal } from './screens/Settings/SettingsModal';
