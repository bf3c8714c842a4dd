export { openHelpFolder } from './openHelpFolder';
export { patience } from './patience';
export { reportHelpResource } from './reportHelpResource';
export { useUrgentHelp } from './useUrgentHelp';
export { WhenKnown } from './WhenKnown';
