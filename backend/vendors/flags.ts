import type { ServerResponse } from 'node:http';

import type { Service } from '../http';
import { inEachWorld, type World } from '../world';

const listenersOf = inEachWorld(() => new Set<ServerResponse>());

const describe = ({ flags }: World) =>
  Object.fromEntries(
    Object.entries(flags).map(([key, value]) => [key, { version: Date.now(), flagVersion: 1, value, variation: 0 }]),
  );

const send = (response: ServerResponse, world: World) =>
  response.write(`event: put\ndata: ${JSON.stringify(describe(world))}\n\n`);

/** Tells all devices of a world what its flags are now. */
export const tellFlags = (world: World) => {
  for (const response of listenersOf(world)) send(response, world);
};

/** Plays the flag service: a stream of values, and a place for its client's own statistics. */
export const flagService: Service = (world, _request, response, path) => {
  if (!path.includes('/meval')) {
    response.writeHead(202).end();
    return;
  }
  response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' });
  send(response, world);
  listenersOf(world).add(response);
  response.on('close', () => listenersOf(world).delete(response));
};
