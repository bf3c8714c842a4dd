export { config } from './config';
export { getStateFromLinkPath, linkingOptions } from './linkingOptions';
export { stripPrefix } from './stripPrefix';
