import { randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';

import type { Person } from '../../content/people';
import type { SocketService } from '../../http';
import { receive } from '../../receive';
import { inEachWorld, type World } from '../../world';
import { createMessage } from './conversation';

type FromDevice =
  | { t: 'join'; token: string }
  | { t: 'mic'; on: boolean }
  | { t: 'rpc-answer'; id: number; value: string }
  | { t: 'leave' };

/** Why a call ended, as clients know it. */
const LEFT = 1;
const REMOVED = 4;

const AGENT = 'agent';
/** In milliseconds, between two looks at whether the microphone is on. */
const LOOK = 20;

/** Whom each lets in. */
const tokensOf = inEachWorld(() => new Map<string, Person>());

export const createVoiceToken = (world: World, person: Person) => {
  const token = randomUUID();
  tokensOf(world).set(token, person);
  return token;
};

/** What is said, caption by caption, and the answer. That is made up, as there is no sound to listen to. */
const getTurns = ({ firstName }: Person): { captions: string[]; answer?: string }[] => [
  {
    captions: [`Hello ${firstName}, it’s good to hear you. What would you like to talk about today?`],
    answer: 'It’s been a lot lately, and in the evening I can’t really switch off.',
  },
  {
    captions: [
      'That sounds tiring. Take your time, there’s no hurry. When you sit down in the evening, what comes first?',
    ],
    answer: 'Mostly the things that I didn’t finish, and who I still have to write to.',
  },
  {
    captions: [
      'Thank you. Let me say it back to you.',
      'Your days are full, and what’s unfinished follows you home. That isn’t a failure. It’s a mind that tries hard not to forget anything. So take some of the work off it: write down the three things that are still open, and beside each the day on which you’ll look at it again. Then close the notebook, and do something with your hands. Stay a little if there’s more, or go and have a quiet evening.',
    ],
  },
];

/** Stands in for a room with the coach in it, for about a minute, in JSON and without sound. */
export const connectRoom: SocketService = (world, socket, request) => {
  const ended = new AbortController();
  let isMicrophoneOn = true;
  let count = 0;

  const send = (message: object) => socket.send(JSON.stringify(message));
  const pause = (time: number) => wait(time, undefined, { signal: ended.signal });
  const disconnect = (reason: number) => {
    send({ t: 'disconnected', reason });
    ended.abort();
    socket.close();
  };
  const callProcedure = (method: string) => send({ t: 'rpc', id: ++count, method, payload: '' });

  const speak = async (sender: string, text: string) => {
    const stream = `stream-${++count}`;
    for (const chunk of text.match(/\S+\s*/g) ?? []) {
      send({ t: 'text', topic: 'lk.transcription', stream, sender, chunk });
      // Speaking takes longer than reading.
      await pause(3 * world.coachWordPause);
    }
    send({ t: 'text-end', stream });
  };

  const converse = async (person: Person, identity: string) => {
    const remember = (role: 'user' | 'assistant', text: string) => {
      const message = createMessage({ role, type: 'voice', parts: [text] });
      person.conversation = [...(person.conversation ?? []), message];
    };

    /** False when nobody said anything for too long. */
    const listen = async (answer?: string) => {
      for (let silence = 0; !answer || !isMicrophoneOn; silence += LOOK) {
        if (silence >= world.coachPatience) return false;
        await pause(LOOK);
      }
      await pause(10 * world.coachWordPause);
      send({ t: 'speaking', on: true });
      await speak(identity, answer);
      send({ t: 'speaking', on: false });
      remember('user', answer);
      return true;
    };

    await pause(10 * world.coachWordPause);
    for (const { captions, answer } of getTurns(person)) {
      for (const [index, caption] of captions.entries()) {
        if (index > 0) callProcedure('qiro.clear_captions');
        await speak(AGENT, caption);
      }
      remember('assistant', captions.join(' '));
      callProcedure('qiro.has_finished_speech');
      if (!(await listen(answer))) break;
    }
    disconnect(REMOVED);
  };

  const join = async (token: string) => {
    const { fault } = await receive(world, request, {
      endpoint: 'chat',
      operation: 'JOIN /rooms',
      variables: { token },
    });
    const person = tokensOf(world).get(token);
    if (!person || fault.status || fault.refuseToken) {
      socket.close();
      return;
    }
    const identity = `user-${person.id}`;
    send({ t: 'joined', identity });
    if (fault.cut) {
      await speak(AGENT, 'Hello');
      socket.terminate();
    } else await converse(person, identity);
  };

  const follow = async (text: string) => {
    const message: FromDevice = JSON.parse(text);
    if (message.t === 'join') await join(message.token);
    else if (message.t === 'mic') isMicrophoneOn = message.on;
    else if (message.t === 'leave') disconnect(LEFT);
  };

  socket.on('close', () => ended.abort());
  socket.on('message', (data) => {
    follow(String(data)).catch((error) => {
      if (!ended.signal.aborted) console.error(error);
    });
  });
};
