import { createLazyScreens } from '@/app/navigation/createLazyScreen';

export { scrollToTopEvent } from './scrollToTopEvent';

// The component gallery uses the charts below. They have no lazy module of their own, because the bundler moves all
// code that two lazy modules share into a file that browsers load at startup.
const screens = createLazyScreens(() => import('./appScreens'));

export const CheckInsByMood = screens.createScreen((module) => module.CheckInsByMood);
export const LineChartWithScroll = screens.createScreen((module) => module.LineChartWithScroll);
export const ScoreGraphic = screens.createScreen((module) => module.ScoreGraphic);
export const WellbeingTrackerLineChart = screens.createScreen((module) => module.WellbeingTrackerLineChart);
