export { reportHelpResource } from './reportHelpResource';
