import { PlaceholderScreen } from '@/Common/PlaceholderScreen';

const AssistantNavigator = () => <PlaceholderScreen title="Qiro" />;

export default AssistantNavigator;
