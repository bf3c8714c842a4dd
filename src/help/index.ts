export { openHelpFolder } from './openHelpFolder';
export { reportHelpResource } from './reportHelpResource';
export { useUrgentHelp } from './useUrgentHelp';
export { WhenKnown } from './WhenKnown';
