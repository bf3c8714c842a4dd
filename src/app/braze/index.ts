export { identifyBrazeUser, initializeBraze } from './brazeIdentity';
export { useSetBrazeLanguage } from './useSetBrazeLanguage';
