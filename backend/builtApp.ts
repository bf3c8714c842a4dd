import { extname } from 'node:path';

import { createFileSender } from './files';
import type { Handler } from './http';

/** Serves the exported app. Every path that names no file is one of the app's own addresses. */
export const createBuiltApp = (folder: string): Handler => {
  const send = createFileSender(folder);
  return (request, response, path) =>
    send(request, response, extname(path) ? path : '/index.html', {
      // Names under _expo and assets carry a hash of the content.
      'cache-control': /^\/(_expo|assets)\//.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    });
};
