import { createServer, type IncomingMessage, type RequestListener, type Server } from 'node:http';
import type { Socket } from 'node:net';
import type { Duplex } from 'node:stream';

import { createBuiltApp } from './builtApp';
import { createBundler } from './bundler';
import { createControlHandler } from './controlHandler';
import { createGraphqlHandler } from './graphqlHandler';
import { type Handler, sendJson } from './http';
import { createAnalyticsService } from './vendors/analytics';
import { createCrashReportService } from './vendors/crashReports';
import { createDeviceService } from './vendors/devices';
import { createFlagService } from './vendors/flags';
import { createIdentityProvider } from './vendors/identityProvider';
import { createInbox } from './vendors/inbox';
import { createWorlds } from './world';

export interface BackendOptions {
  /** The next free one is taken when somebody else has it, and any free one for 0. */
  port?: number;
  /** The built app, or the address of the bundler that serves it while it is worked on. */
  app?: { folder: string } | { proxy: string };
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

export const startBackend = async ({ port = 4000, app }: BackendOptions = {}) => {
  const worlds = createWorlds();
  const bundler = app && 'proxy' in app ? createBundler(app.proxy) : undefined;
  const devices = createDeviceService(worlds);
  const routes: Record<string, Handler> = {
    '/graphql': createGraphqlHandler('main', worlds),
    '/gateway': createGraphqlHandler('gateway', worlds),
    '/backend': createControlHandler(worlds),
    '/analytics': createAnalyticsService(worlds),
    '/device': devices.handle,
    '/flags': createFlagService(worlds),
    '/identity': createIdentityProvider(worlds),
    '/inbox': createInbox(worlds),
    '/reports': createCrashReportService(worlds),
  };
  const noApp: Handler = (_request, response) => sendJson(response, { error: 'The app is not served here.' }, 404);
  const rest = bundler?.handle ?? (app && 'folder' in app ? createBuiltApp(app.folder) : noApp);

  const answer: RequestListener = async (request, response) => {
    try {
      const { pathname: path } = new URL(`http://localhost${request.url}`);
      const route = routes[`/${path.split('/')[1]}`] ?? rest;
      await route(request, response, path);
    } catch (error) {
      console.error(error);
      if (response.headersSent) response.destroy();
      else sendJson(response, { error: String(error) }, 500);
    }
  };

  const connections = new Set<Socket>();
  const servers = await listenOnLoopback(() => {
    const server = createServer(answer);
    server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
      if (request.url === '/device') devices.upgrade(request, socket, head);
      else if (bundler) bundler.upgrade(request, socket, head);
      else socket.destroy();
    });
    // The server forgets a connection that became a WebSocket, and yet would wait for its end.
    server.on('connection', (connection) => {
      connections.add(connection);
      connection.once('close', () => connections.delete(connection));
    });
    return server;
  }, port);
  const [first] = servers;
  const taken = first ? portOf(first) : port;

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
