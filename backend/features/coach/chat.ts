import type { Person } from '../../content/people';
import { ServiceError } from '../../errors';
import { readJson, sendHalf, sendJson, type Service } from '../../http';
import { receive } from '../../receive';
import { getPerson } from '../core/session';
import type { Request } from '../feature';
import { createMessage } from './conversation';
import { chooseReply, followUp, type Reply, welcome } from './replies';
import { createVoiceToken } from './rooms';
import { streamReply } from './streamReply';
import { describeMessage, describeReply } from './wireFormat';

declare module '../../journal' {
  interface Endpoints {
    /** Its operations are named like "POST /conversation", and "JOIN /rooms" for a call. */
    chat: true;
  }
}

declare module '../../faults' {
  interface Fault {
    /** Of the coach: answers with this text, whatever it is, and nothing else. */
    body?: string;
  }
}

const ALLOWED_HEADERS = [
  'accept',
  'client-os',
  'client-platform',
  'client-version',
  'content-type',
  'x-api-authorization',
  'x-api-key',
];

const VALIDATION_ERROR = { detail: [{ loc: ['body', 'message'], msg: 'This is refused.', type: 'value_error' }] };

type SentMessage =
  | { type: 'text' | 'advice_card'; value: string }
  | { type: 'command'; subtype: 'follow_up' | 'onboarding' };

interface Call {
  request: Request;
  person: Person;
  query: URLSearchParams;
  /** Of the one call that sends one. */
  message: SentMessage;
}

const getHistoryPage = ({ request, person, query }: Call) => {
  const all = person.conversation ?? [];
  const before = query.get('before');
  const index = all.findIndex(({ id }) => id === before);
  // Nothing is older than what has been cleared meanwhile.
  const end = before ? Math.max(index, 0) : all.length;
  const start = Math.max(end - Number(query.get('amount') ?? 20), 0);
  return {
    conversation_id: `conversation-${person.id}`,
    hasPrevious: start > 0,
    startCursor: start > 0 ? all[start]?.id : null,
    items: all.slice(start, end).map((message) => describeMessage(request, message)),
  };
};

const calls: Record<string, (call: Call) => unknown> = {
  'GET /conversation_messages': getHistoryPage,
  'GET /conversation_advice_cards': ({ request: { world, origin } }) =>
    world.adviceCards.map(({ picture, ...card }) => ({ ...card, image_url: `${origin}/media/${picture}` })),
  'POST /conversation/clear': ({ person }) => {
    person.conversation = [];
    return {};
  },
  'POST /voice/token': ({ request, person }) => createVoiceToken(request.world, person),
};

const think = ({ request, person, query, message }: Call): Reply => {
  if (query.get('chat_model_id') === 'onboarding') {
    person.onboardingStatus = message.type === 'command' ? 'inProgress' : 'completed';
  }
  const prepared = request.world.nextCoachReplies.shift();
  if (prepared) return { theme: 'open', messages: [prepared] };
  if (message.type === 'command') return message.subtype === 'onboarding' ? welcome(person) : followUp(person);
  return chooseReply(person.conversation ?? [], message.value, message.type);
};

/** The whole reply is kept at once, as the service finishes it even when the connection is lost. */
const converse = (call: Call) => {
  const { request, person, message } = call;
  const { theme, messages } = think(call);
  const asked = message.type === 'command' ? null : createMessage({ role: 'user', parts: [message.value] });
  const replies = messages.map((parts, index) =>
    createMessage({
      role: 'assistant',
      parts,
      // Later than what they answer, since the app sorts by time.
      createdAt: new Date(Date.now() + index + 1).toISOString(),
      ...(index === 0 && { theme }),
    }),
  );
  person.conversation = [...(person.conversation ?? []), ...(asked ? [asked] : []), ...replies];

  return {
    lines: describeReply(request, replies, asked?.id ?? null),
    // Whoever may be in danger doesn't wait for each word.
    getPause: () => (theme === 'distress' ? 0 : request.world.coachWordPause),
  };
};

export const chat: Service = async (world, request, response, path) => {
  response.setHeader('access-control-allow-origin', '*');
  if (request.method === 'OPTIONS') {
    response.setHeader('access-control-allow-headers', ALLOWED_HEADERS);
    response.writeHead(204).end();
    return;
  }

  const { searchParams } = new URL(request.url ?? '', 'http://localhost');
  const operation = `${request.method} ${path}`;
  const body = await readJson<Pick<Call, 'message'>>(request);
  const { entry, fault, caller } = await receive(world, request, {
    endpoint: 'chat',
    operation,
    variables: { ...Object.fromEntries(searchParams), ...body },
  });

  const refuse = (status: number, detail: string) => {
    entry.errors = [detail];
    sendJson(response, status === 422 ? VALIDATION_ERROR : { detail }, status);
  };
  try {
    const call = { request: caller, person: getPerson(caller), query: searchParams, message: body.message };
    const answer = calls[operation];
    if (fault.body !== undefined) response.writeHead(fault.status ?? 200).end(fault.body);
    else if (fault.status) refuse(fault.status, `HTTP status ${fault.status}`);
    else if (!call.person.entitlements.qiro) refuse(403, 'The coach is not granted.');
    else if (operation === 'POST /conversation') streamReply(response, converse(call), fault);
    else if (!answer) refuse(404, 'not built yet');
    else if (fault.cut) sendHalf(response, answer(call));
    else sendJson(response, answer(call));
  } catch (error) {
    if (!(error instanceof ServiceError)) throw error;
    refuse(401, error.message);
  }
};
