import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

import type { Handler } from './http';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};
const COMPRESSED = ['.css', '.html', '.js', '.json', '.svg', '.ttf'];

const compress = promisify(gzip);

/** Serves the exported app. Every path that names no file is one of the app's own addresses. */
export const createBuiltApp = (folder: string): Handler => {
  const compressed = new Map<string, Promise<Buffer>>();

  const read = async (file: string, takesGzip: boolean) => {
    if (!takesGzip || !COMPRESSED.includes(extname(file))) return { body: await readFile(file) };
    const { mtimeMs } = await stat(file);
    const key = `${file} ${mtimeMs}`;
    const body = compressed.get(key) ?? readFile(file).then((content) => compress(content));
    compressed.set(key, body);
    return { body: await body, encoding: 'gzip' };
  };

  return async (request, response, path) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') {
      response.writeHead(405).end();
      return;
    }
    try {
      // Normalised from "/" on, no path leads out of the folder.
      const name = extname(path) ? normalize(decodeURIComponent(path)) : '/index.html';
      const takesGzip = request.headers['accept-encoding']?.includes('gzip') ?? false;
      const { body, encoding } = await read(join(folder, name), takesGzip);
      response.writeHead(200, {
        'content-type': TYPES[extname(name)] ?? 'application/octet-stream',
        'content-length': body.length,
        // Names under _expo and assets carry a hash of the content.
        'cache-control': /^\/(_expo|assets)\//.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
        ...(encoding && { 'content-encoding': encoding }),
      });
      response.end(body);
    } catch {
      response.writeHead(404).end();
    }
  };
};
