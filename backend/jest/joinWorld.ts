import { createWorld, type WorldDescription } from '../testing';

const { fetch } = globalThis;

/** A new world, in which all that the app asks for from now on is answered. */
export const joinWorld = async (description?: WorldDescription) => {
  const world = await createWorld(process.env.EXPO_PUBLIC_BACKEND_ORIGIN ?? '', description);
  globalThis.fetch = (input, init) => {
    const headers = new Headers(init?.headers);
    headers.set('user-agent', world.userAgent('jest'));
    return fetch(input, { ...init, headers });
  };
  return world;
};
