export { handleBackgroundMessage, handleNotificationOpened } from './notificationEvents';
export { NotificationProvider } from './NotificationProvider';
