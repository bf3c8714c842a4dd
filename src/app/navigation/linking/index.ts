export { config } from './config';
export { getStateFromLinkPath, linkingOptions, getPathFromAppLink } from './linkingOptions';
