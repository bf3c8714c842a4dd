export { scrollToTopEvent } from './scrollToTopEvent';
