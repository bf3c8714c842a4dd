export { config } from './config';
export { getStateFromLinkPath, linkingOptions, stripPrefix } from './linkingOptions';
