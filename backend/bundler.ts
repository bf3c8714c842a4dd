import { type IncomingMessage, request as ask } from 'node:http';
import { connect } from 'node:net';
import { type Duplex, pipeline } from 'node:stream';

import type { Handler } from './http';

const WAITING_PAGE = `<!doctype html><meta charset="utf-8"><meta http-equiv="refresh" content="1">
<title>Tevoli</title><p style="font: 16px system-ui; text-align: center; margin-top: 40vh">The app is starting …</p>`;

/** Passes on what belongs to a running bundler, so that app and back end share one address. */
export const createBundler = (origin: string) => {
  const { hostname, port } = new URL(origin);

  const handle: Handler = (request, response) => {
    const passedOn = ask({ hostname, port, path: request.url, method: request.method, headers: request.headers });
    passedOn.on('response', (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      // Unlike a plain pipe this ends the response too when the bundler dies in the middle.
      pipeline(answer, response, () => {});
    });
    passedOn.on('error', () => {
      if (response.headersSent) response.destroy();
      else response.writeHead(503, { 'content-type': 'text/html' }).end(WAITING_PAGE);
    });
    response.on('close', () => passedOn.destroy());
    request.pipe(passedOn);
  };

  /** Hot reload speaks through a socket. */
  const upgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const bundler = connect(Number(port), hostname, () => {
      const headers = request.rawHeaders.reduce(
        (text, part, index) => text + part + (index % 2 === 0 ? ': ' : '\r\n'),
        `${request.method} ${request.url} HTTP/1.1\r\n`,
      );
      bundler.write(`${headers}\r\n`);
      bundler.write(head);
      bundler.pipe(socket).pipe(bundler);
    });
    bundler.on('error', () => socket.destroy());
    socket.on('error', () => bundler.destroy());
    socket.on('close', () => bundler.destroy());
  };

  return { handle, upgrade };
};
