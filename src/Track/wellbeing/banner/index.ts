export { IndexReminderBanner } from './IndexReminderBanner';
