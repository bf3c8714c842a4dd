import { startBackend } from '../server';

declare global {
  var stopTestBackend: () => Promise<void>;
}

/** One back end for all tests of a run. The app under test reads its address from here. */
export default async function setup() {
  const { origin, stop } = await startBackend({ port: 0 });
  process.env.EXPO_PUBLIC_BACKEND_ORIGIN = origin;
  // Without the lines that are only for whoever works on the app.
  process.env.EXPO_PUBLIC_ENVIRONMENT = 'rehearsal';
  globalThis.stopTestBackend = stop;
}
