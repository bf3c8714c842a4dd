import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

import { type WebSocket, WebSocketServer } from 'ws';

import { type Handler, readJson } from '../http';
import type { DeviceEntry } from '../journal';
import { inEachWorld, type World, type Worlds } from '../world';

const socketsOf = inEachWorld(() => new Set<WebSocket>());

/** Sends what a phone's own services would: a push message, for instance. Tells how many devices it reached. */
export const tellDevices = (world: World, event: unknown) => {
  const sockets = [...socketsOf(world)];
  for (const socket of sockets) socket.send(JSON.stringify(event));
  return sockets.length;
};

/** Stands in for what a browser lacks. */
export const createDeviceService = (worlds: Worlds) => {
  const server = new WebSocketServer({ noServer: true });

  const handle: Handler = async (request, response) => {
    const { facility, call, details } = await readJson<Omit<DeviceEntry, 'kind'>>(request);
    worlds.of(request.headers['user-agent'])?.journal.push({ kind: 'device', facility, call, details });
    response.writeHead(204).end();
  };

  const upgrade = (request: IncomingMessage, connection: Duplex, head: Buffer) =>
    server.handleUpgrade(request, connection, head, (socket) => {
      const world = worlds.of(request.headers['user-agent']);
      if (!world) {
        socket.close();
        return;
      }
      socketsOf(world).add(socket);
      socket.on('close', () => socketsOf(world).delete(socket));
    });

  return { handle, upgrade };
};
