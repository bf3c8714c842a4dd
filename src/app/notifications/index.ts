export { handleNotificationOpened } from './handleNotificationOpened';
export { NotificationProvider } from './NotificationProvider';
