export { openHelpFolder } from './openHelpFolder';
export { reportHelpResource } from './reportHelpResource';
