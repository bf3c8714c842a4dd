export { logException, logMessage } from './logging';
