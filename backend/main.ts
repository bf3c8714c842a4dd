import { parseArgs } from 'node:util';

import { startBackend } from './server';

const { values } = parseArgs({ options: { port: { type: 'string' }, app: { type: 'string' } } });

void startBackend({
  port: values.port === undefined ? undefined : Number(values.port),
  app: values.app === undefined ? undefined : { folder: values.app },
}).then(({ origin }) => console.log(`The back end listens at ${origin}`));
