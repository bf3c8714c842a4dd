export { cache } from './cache';
export { client, ClientTypes } from './client';
export { initializeCache, saveCache } from './persistence';
export { StateProvider } from './StateProvider';
