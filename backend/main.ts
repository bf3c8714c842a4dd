import { parseArgs } from 'node:util';

import { startBackend } from './server';

const { port, app, proxy } = parseArgs({
  options: { port: { type: 'string' }, app: { type: 'string' }, proxy: { type: 'string' } },
}).values;

void startBackend({
  port: port === undefined ? undefined : Number(port),
  app: proxy ? { proxy } : app ? { folder: app } : undefined,
}).then(({ origin }) => console.log(`The back end listens at ${origin}`));
