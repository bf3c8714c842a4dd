import { randomUUID } from 'node:crypto';
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { basename, extname, join } from 'node:path';
import { Readable } from 'node:stream';

import { type Bytes, createFileSender, sendBytes } from '../../files';
import { sendJson, type Service } from '../../http';
import { receive } from '../../receive';
import { inEachWorld } from '../../world';
import { getPerson } from '../core/session';
import type { Feature, Request } from '../feature';

declare module '../../content' {
  interface Content {
    /** In milliseconds, after which a new asset token will be refused. */
    assetTokenLifetime: number;
  }
}

declare module '../../journal' {
  interface Endpoints {
    media: true;
  }
}

const FOLDER = join(__dirname, 'files');

/** Of every sound, as all have the same constant rate. */
const BYTES_PER_SECOND = 5000;

/** The times until which they are good. */
const tokensOf = inEachWorld(() => new Map<string, number>());

/** Names the length because a sound is a short round, which is sent again and again until it fills its time. */
export const getMediaPath = ({ media, seconds }: { media: string; seconds: number }) => `/${seconds}/${media}`;

/** An address that asks for a token. */
export const getAsset = ({ origin }: Request, path: string) => ({ path: `${origin}/media/assets${path}` });

/** Gives the pictures in a text their whole addresses. They ask for no token. */
export const withPictures = (html: string, { origin }: Request) =>
  html.replaceAll('<img src="/', `<img src="${origin}/media/`);

const repeat = (round: Buffer, seconds: number): Bytes => {
  const times = Math.max(Math.round((seconds * BYTES_PER_SECOND) / round.length), 1);
  const sound = Buffer.alloc(round.length * times, round);
  return { size: sound.length, read: ({ start, end }) => Readable.from([sound.subarray(start, end + 1)]) };
};

/** Ends the connection in the middle of the first piece. */
const cutOff = (response: ServerResponse) => {
  const write = response.write.bind(response);
  response.write = (piece: Buffer) => write(piece.subarray(0, piece.length / 2), () => response.destroy());
};

const sendFile = createFileSender(FOLDER);

const deliver: Service = async (world, request, response, path) => {
  const name = basename(path);
  const { entry, fault } = await receive(world, request, { endpoint: 'media', operation: name, variables: {} });
  const refuse = (status: number, message: string) => {
    entry.errors = [message];
    sendJson(response, { error: message }, status);
  };
  if (fault.status) {
    refuse(fault.status, `HTTP status ${fault.status}`);
    return;
  }
  const token = request.url?.split('?')[1] ?? '';
  const goodUntil = fault.refuseToken ? 0 : (tokensOf(world).get(token) ?? 0);
  if (path.startsWith('/assets/') && goodUntil < Date.now()) {
    refuse(403, 'The asset token is refused.');
    return;
  }
  if (fault.cut) cutOff(response);

  const file = join(FOLDER, name);
  if (extname(name) === '.mp3' && existsSync(file)) {
    const seconds = Number(/\/(\d+)\//.exec(path)?.[1] ?? 0);
    sendBytes(request, response, repeat(await readFile(file), seconds), { 'content-type': 'audio/mpeg' });
  } else {
    await sendFile(request, response, name);
  }
};

export const delivery: Feature = {
  content: { assetTokenLifetime: 10 * 60 * 1000 },
  paths: { '/media': deliver },
  main: {
    Query: {
      getAssetToken(_root, _args, request) {
        getPerson(request);
        const assetToken = `token=${randomUUID()}`;
        tokensOf(request.world).set(assetToken, Date.now() + request.world.assetTokenLifetime);
        return { assetToken };
      },
    },
  },
};
