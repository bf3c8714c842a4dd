import { setTimeout as wait } from 'node:timers/promises';

import { type Operation, prepare } from './api';
import { meetFaults } from './faults';
import { type Handler, readJson, sendJson } from './http';
import type { Endpoint, RequestEntry } from './journal';
import type { Worlds } from './world';

const ALLOWED_HEADERS = [
  'content-type',
  'x-api-key',
  'x-api-authorization',
  'x-user-locale',
  'x-interaction-session',
  'x-request-id',
  'x-client-os',
  'apollographql-client-name',
  'apollographql-client-version',
];

export const createGraphqlHandler =
  (endpoint: Endpoint, worlds: Worlds): Handler =>
  async (request, response) => {
    response.setHeader('access-control-allow-origin', '*');
    if (request.method === 'OPTIONS') {
      response.setHeader('access-control-allow-headers', ALLOWED_HEADERS);
      response.writeHead(204).end();
      return;
    }
    if (request.method !== 'POST') {
      sendJson(response, { errors: [{ message: 'Operations come by POST.' }] }, 405);
      return;
    }

    const world = worlds.of(request.headers['user-agent']);
    if (!world) {
      sendJson(response, { errors: [{ message: 'This world has ended.' }] }, 410);
      return;
    }

    const operation = await readJson<Operation>(request);
    const { name, run } = prepare(endpoint, operation);
    const entry: RequestEntry = {
      kind: 'request',
      endpoint,
      operation: name,
      variables: operation.variables ?? {},
      headers: request.headers,
      errors: [],
    };
    world.journal.push(entry);

    const fault = meetFaults(world, name, endpoint);
    if (fault.slow) await wait(fault.slow);

    const read = (name: string) => {
      const value = fault.refuseToken ? undefined : request.headers[name];
      return typeof value === 'string' ? value : null;
    };
    const token = read('x-api-key');
    const accessToken = read('x-api-authorization')?.replace('Bearer ', '') ?? null;
    const answer = fault.status
      ? { errors: [{ message: `HTTP status ${fault.status}` }] }
      : await run({ world, token, accessToken });
    entry.errors = answer.errors?.map(({ message }) => message) ?? [];

    if (fault.cut) {
      const text = JSON.stringify(answer);
      response.writeHead(200, { 'content-type': 'application/json', 'content-length': Buffer.byteLength(text) });
      response.write(text.slice(0, text.length / 2), () => response.destroy());
      return;
    }
    sendJson(response, answer, fault.status);
  };
