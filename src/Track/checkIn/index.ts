export { MoodTrackerNavigator } from './MoodTrackerNavigator';
