export { LOG_EVENT_MUTATION } from './logEventMutation';
export { getSentAtTimestamp, getTimezoneOffset } from './timestamps';
export { updateInteractionSession } from './updateInteractionSession';
