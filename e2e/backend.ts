import { startBackend } from '../backend/server';
import { webBuildOptions } from '../scripts/webBuildOptions';

/**
 * Starts a local back end that all tests share. It also serves the built app. Set `APP_ORIGIN` to use a running back
 * end instead.
 */
export default async function startLocalBackend() {
  if (process.env.APP_ORIGIN) return undefined;
  const { origin, stop } = await startBackend({ port: 0, app: { folder: webBuildOptions.folder } });
  process.env.APP_ORIGIN = origin;
  return stop;
}
