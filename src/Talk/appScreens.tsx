export { PractitionerBookingNavigator } from './booking/PractitionerBookingNavigator';
export { TalkPractitionerFilters } from './filters/TalkPractitionerFilters';
export { TalkLocationAreas } from './location/TalkLocationAreas';
export { TalkNavigatorScreen } from './TalkNavigatorScreen';
