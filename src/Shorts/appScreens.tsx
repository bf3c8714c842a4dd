import { PlaceholderScreen } from '@/Common/PlaceholderScreen';

export const ToolsPlayerNavigatorScreen = () => <PlaceholderScreen title="ToolsPlayer" />;
