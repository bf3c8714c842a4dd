import { PlaceholderScreen } from '@/Common/PlaceholderScreen';

export { HomeNavigatorScreen } from './HomeNavigatorScreen';

export const WellbeingFocusAreas = () => <PlaceholderScreen title="WellbeingFocusAreas" />;
