export { Errors, getError } from './errors';
export { urlToFeature } from './urlToFeature';
