import type { WebSocket } from 'ws';

import { readJson, type Service, type SocketService } from '../http';
import type { DeviceEntry } from '../journal';
import { inEachWorld, type World } from '../world';

const socketsOf = inEachWorld(() => new Set<WebSocket>());

/** Sends what a phone's own services would: a push message, for instance. Tells how many devices it reached. */
export const tellDevices = (world: World, event: unknown) => {
  const sockets = [...socketsOf(world)];
  for (const socket of sockets) socket.send(JSON.stringify(event));
  return sockets.length;
};

/** Stands in for what a browser lacks. */
export const devices: Service = async (world, request, response) => {
  const { facility, call, details } = await readJson<Omit<DeviceEntry, 'kind'>>(request);
  world.journal.push({ kind: 'device', facility, call, details });
  response.writeHead(204).end();
};

export const connectDevice: SocketService = (world, socket) => {
  socketsOf(world).add(socket);
  socket.on('close', () => socketsOf(world).delete(socket));
};
