export { linkingOptions } from './linkingOptions';
