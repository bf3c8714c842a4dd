import { lazyScreens } from '@/app/navigation/lazyScreen';

export { scrollToTopEvent } from './scrollToTopEvent';

// For the gallery. In a browser, a second late file with the charts would have them load at the start.
const screens = lazyScreens(() => import('./appScreens'));

export const CheckInsByMood = screens.screen((module) => module.CheckInsByMood);
export const LineChartWithScroll = screens.screen((module) => module.LineChartWithScroll);
export const ScoreGraphic = screens.screen((module) => module.ScoreGraphic);
export const WellbeingTrackerLineChart = screens.screen((module) => module.WellbeingTrackerLineChart);
