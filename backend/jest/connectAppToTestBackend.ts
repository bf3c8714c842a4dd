import { createTestWorld, type TestWorld, type BackendDataOverrides } from '../testing';

const { fetch } = globalThis;

/**
 * The test world that the app currently uses. Open requests to earlier worlds aren't counted, because they may never
 * end.
 */
let current: { world: TestWorld; openRequests: number } | undefined;

/** Whether the back end is processing a request. Ignores requests that a simulated failure delays or holds back. */
export const isBackendBusy = async () => {
  if (!current) return false;
  const delayed = await current.world.getDelayedRequests();
  return current.openRequests > delayed;
};

export const advanceBackendTime = (ms: number) => current?.world.passTime(ms);

/** Counts a request as open until the whole response body has arrived. */
const trackRequest = async (count: { openRequests: number }, request: Promise<Response>) => {
  const close = () => {
    count.openRequests--;
  };
  count.openRequests++;
  try {
    const response = await request;
    response.clone().arrayBuffer().then(close, close);
    return response;
  } catch (error) {
    close();
    throw error;
  }
};

/**
 * Creates a world, which is an isolated instance of the back end with its own data. Sends all further requests of the
 * app to this instance.
 */
export const connectAppToTestBackend = async (overrides?: BackendDataOverrides) => {
  const world = await createTestWorld(process.env.EXPO_PUBLIC_BACKEND_ORIGIN ?? '', overrides);
  const joined = { world, openRequests: 0 };
  current = joined;
  globalThis.fetch = (input, init) => {
    const headers = new Headers(init?.headers);
    headers.set('user-agent', world.userAgent('jest'));
    return trackRequest(joined, fetch(input, { ...init, headers }));
  };
  return world;
};
