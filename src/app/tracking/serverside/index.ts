export { logEvent } from './logEvent';
export { getSentAtTimestamp, getTimezoneOffset } from './timestamps';
export { updateInteractionSession } from './updateInteractionSession';
