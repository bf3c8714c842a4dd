import { startBackend } from '../backend/server';
import { webBuild } from '../scripts/webBuild';

/** One back end, with the built app, serves all journeys. Name a running one in APP_ORIGIN to use that instead. */
export default async function start() {
  if (process.env.APP_ORIGIN) return undefined;
  const { origin, stop } = await startBackend({ port: 0, app: { folder: webBuild.folder } });
  process.env.APP_ORIGIN = origin;
  return stop;
}
