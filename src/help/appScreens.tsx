export { HelpContentRootScreen } from './content/HelpContentRootScreen';
export { HelpContentScreen } from './content/HelpContentScreen';
export { askAhead } from './support/askAhead';
export { HelpEapServiceContacts } from './support/HelpEapServiceContacts';
export { HelpEapServiceScreen } from './support/HelpEapServiceScreen';
export { TevoliHelpRootScreen } from './support/TevoliHelpRootScreen';
