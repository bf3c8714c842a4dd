import { createLazyScreens } from '@/app/navigation/createLazyScreen';

export { scrollToTopEvent } from './scrollToTopEvent';

// The component gallery uses the charts below. They come from the same lazy module as the Track screens. With two lazy
// modules, the bundler would move the shared code into the bundle that browsers load at startup.
const screens = createLazyScreens(() => import('./appScreens'));

export const CheckInsByMood = screens.screen((module) => module.CheckInsByMood);
export const LineChartWithScroll = screens.screen((module) => module.LineChartWithScroll);
export const ScoreGraphic = screens.screen((module) => module.ScoreGraphic);
export const WellbeingTrackerLineChart = screens.screen((module) => module.WellbeingTrackerLineChart);
