export { CheckInsByMood } from '../breakdown/CheckInsByMood';
export { ScoreGraphic } from './band/ScoreGraphic';
export { LineChartWithScroll } from './line/LineChartWithScroll';
export { WellbeingTrackerLineChart } from './trend/WellbeingTrackerLineChart';
