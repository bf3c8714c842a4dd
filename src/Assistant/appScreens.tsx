import { PlaceholderScreen } from '@/Common/PlaceholderScreen';

export const AssistantNavigator = () => <PlaceholderScreen title="Qiro" />;
export const SettingsModal = () => <PlaceholderScreen title="AssistantSettings" />;
export const AboutModal = () => <PlaceholderScreen title="AssistantSettingsAbout" />;
export const ClearChatModal = () => <PlaceholderScreen title="AssistantSettingsClearChat" />;
