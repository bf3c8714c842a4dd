export { identifyBrazeUser } from './identifyBrazeUser';
export { initializeBraze } from './initializeBraze';
export { useSetBrazeLanguage } from './useSetBrazeLanguage';
