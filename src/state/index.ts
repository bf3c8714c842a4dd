export { cache } from './cache';
export { client, ClientTypes } from './client';
export { createSender, getNew } from './createSender';
export { gateway, useGatewayQuery } from './gateway';
export { setOffline, setOnline } from './offlineLink';
export { initializeCache, saveCache, saveNewSession } from './persistence';
export { StateProvider } from './StateProvider';
export { watched } from './watched';
