export { config } from './config';
export { linkingOptions } from './linkingOptions';
export { stripPrefix } from './stripPrefix';
