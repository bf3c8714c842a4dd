export { cache } from './cache';
export { client, ClientTypes } from './client';
export { createChangeSender } from './sending/createChangeSender';
export { createEntrySender, getNew } from './sending/createEntrySender';
export { gateway, useGatewayQuery } from './gateway';
export { setOffline, setOnline } from './offlineLink';
export { initializeCache, saveCache, saveNewSession } from './persistence';
export { StateProvider } from './StateProvider';
export { watched } from './watched';
