export { updateDbUserLocaleIfNeeded } from './updateDbUserLocaleIfNeeded';
