import { createServer, type IncomingMessage, type RequestListener, type Server } from 'node:http';
import { isIP, type Socket } from 'node:net';
import type { Duplex } from 'node:stream';

import { WebSocketServer } from 'ws';

import { createBuiltApp } from './builtApp';
import { createBundler } from './bundler';
import { createControlHandler } from './controlHandler';
import { collect } from './features';
import { createGraphqlService } from './graphqlService';
import { type Handler, sendJson, type Service, type SocketService } from './http';
import { createWorlds } from './worlds';

export interface BackendOptions {
  /** The next free one is taken when somebody else has it, and any free one for 0. */
  port?: number;
  /** The built app, or the address of the bundler that serves it while it is worked on. */
  app?: { folder: string } | { proxy: string };
  /** An address of this machine under which phones, too, find the service, but not the app. */
  phoneAddress?: string;
}

const listen = (server: Server, port: number, host: string) =>
  new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => {
      server.off('error', reject);
      resolve();
    });
  });

const isTaken = (error: unknown) =>
  typeof error === 'object' && error !== null && 'code' in error && error.code === 'EADDRINUSE';

const portOf = (server: Server) => {
  const address = server.address();
  if (!address || typeof address === 'string') throw new Error('The server has no port.');
  return address.port;
};

/** A browser takes "localhost" for either loopback address, so both must be ours. */
const listenOnLoopback = async (createOne: () => Server, port: number): Promise<Server[]> => {
  const server = createOne();
  try {
    await listen(server, port, '127.0.0.1');
    const other = createOne();
    const isThere = await listen(other, portOf(server), '::1').then(
      () => true,
      (error: unknown) => {
        if (isTaken(error)) throw error;
        return false;
      },
    );
    return isThere ? [server, other] : [server];
  } catch (error) {
    server.close();
    if (!isTaken(error)) throw error;
    return listenOnLoopback(createOne, port === 0 ? 0 : port + 1);
  }
};

/** In milliseconds. Longer than any client pauses, which may take a connection again just when it is closed. */
const IDLE_LIMIT = 10 * 60_000;

/** A web page could let a name of its own lead here, and then read everything. An address and a reserved name are safe. */
const isForUs = ({ headers: { host = '' } }: IncomingMessage) => {
  const name = host.replace(/:\d*$/, '');
  return isIP(name.replace(/^\[|\]$/g, '')) !== 0 || /^(.+\.)?localhost$/i.test(name);
};

/** The first part of an address says who answers, the rest is theirs to read. */
const readAddress = (url = '') => {
  const { pathname } = new URL(`http://localhost${url}`);
  const name = `/${pathname.split('/')[1]}`;
  return { pathname, name, path: pathname.slice(name.length) };
};

export const startBackend = async ({ port = 4000, app, phoneAddress }: BackendOptions = {}) => {
  const worlds = createWorlds();
  const worldOf = ({ headers }: IncomingMessage) => worlds.of(headers['user-agent']);
  const control = createControlHandler(worlds);
  const services: Record<string, Service> = {
    ...collect(({ paths }) => paths),
    '/graphql': createGraphqlService('main'),
    '/gateway': createGraphqlService('gateway'),
  };
  const socketServices = collect<SocketService>(({ sockets }) => sockets);
  const sockets = new WebSocketServer({ noServer: true });
  const bundler = app && 'proxy' in app ? createBundler(app.proxy) : undefined;
  const noApp: Handler = (_request, response) => sendJson(response, { error: 'The app is not served here.' }, 404);
  const rest = bundler?.handle ?? (app && 'folder' in app ? createBuiltApp(app.folder) : noApp);
  /** The bundler lets only its own machine debug the app, and would take whoever comes through us for that. */
  const isFromPhone = ({ socket }: IncomingMessage) => socket.localAddress === phoneAddress;

  const answer: RequestListener = async (request, response) => {
    try {
      const { pathname, name, path } = readAddress(request.url);
      const service = services[name];
      const world = worldOf(request);
      if (!isForUs(request)) sendJson(response, { error: 'This name leads elsewhere.' }, 421);
      else if (name === '/backend') await control(request, response, path);
      else if (!service) await (isFromPhone(request) ? noApp : rest)(request, response, pathname);
      else if (world) await service(world, request, response, path);
      else sendJson(response, { error: 'This world has ended.' }, 410);
    } catch (error) {
      console.error(error);
      if (response.headersSent) response.destroy();
      else sendJson(response, { error: String(error) }, 500);
    }
  };

  const upgrade = (request: IncomingMessage, connection: Duplex, head: Buffer) => {
    const connect = socketServices[readAddress(request.url).name];
    const world = worldOf(request);
    if (!isForUs(request)) connection.destroy();
    else if (!connect && bundler && !isFromPhone(request)) bundler.upgrade(request, connection, head);
    else if (!connect || !world) connection.destroy();
    else sockets.handleUpgrade(request, connection, head, (socket) => connect(world, socket, request));
  };

  const connections = new Set<Socket>();
  const createOne = () => {
    const server = createServer({ keepAliveTimeout: IDLE_LIMIT }, answer);
    server.on('upgrade', upgrade);
    // The server forgets a connection that became a WebSocket, and yet would wait for its end.
    server.on('connection', (connection) => {
      connections.add(connection);
      connection.once('close', () => connections.delete(connection));
    });
    return server;
  };
  const servers = await listenOnLoopback(createOne, port);
  const [first] = servers;
  const taken = first ? portOf(first) : port;
  if (phoneAddress) {
    const server = createOne();
    servers.push(server);
    await listen(server, taken, phoneAddress);
  }

  return {
    port: taken,
    origin: `http://localhost:${taken}`,
    async stop() {
      const closed = servers.map((server) => new Promise((resolve) => server.close(resolve)));
      for (const connection of connections) connection.destroy();
      await Promise.all(closed);
    },
  };
};
