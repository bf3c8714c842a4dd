import { network } from '@/platform/network';
import { isLostAnswer } from '@/state/errors';
import { answerInTime, waitAtMost } from '@/state/sending/answerInTime';
import { SILENCE } from '@/state/sending/deliver';

import type { ReplyChunk } from '../__generated__/client/models';
import { ChatApiError } from '../state/ChatApiError';
import type { Conversation, ConversationState, Submission } from '../state/conversation';
import { type AssistantMessage, isCommandMessage } from '../state/messages';
import { readLines } from '../utils/readLines';
import { findRefusal, type Refusal, reportFailure } from '../utils/refusals';
import { TimeLimit, withTimeLimit } from '../utils/withTimeLimit';
import { addToReply, mergeReply, renameMessage, setFailure } from './reply';
import { sendMessage } from './sendMessage';

const action = 'submit-message';

export const withoutSubmission = ({ submissions }: ConversationState, ended: Submission) => ({
  submissions: new Map([...submissions].filter(([submission]) => submission !== ended)),
});

/** What was said counts, also when a line after it can't be read. */
const readWords = (lines: Iterable<string>, onWords: (words: readonly ReplyChunk[]) => void) => {
  const words: ReplyChunk[] = [];
  try {
    for (const line of lines) {
      const chunk: ReplyChunk = JSON.parse(line);
      if (chunk.content.value && chunk.id) words.push(chunk);
    }
  } finally {
    if (words.length > 0) onWords(words);
  }
};

/**
 * Ends with the reply. What fails is kept for another try. So is what isn't answered in time, although its answer counts
 * whenever it comes.
 */
export const submitMessage = async (
  conversation: Conversation,
  submission: Submission,
  /** Takes over what was said to it already. */
  findReply: () => Promise<true | undefined>,
): Promise<Refusal | undefined> => {
  const { message, chatModelId } = submission;
  const isCommand = isCommandMessage(message);
  const { conversationId } = conversation.read();
  const extra = { conversationId, messageType: isCommand ? message.subtype : message.role, chatModelId };
  const { signal, changeCalmly } = conversation.begin();
  const workEnd = Date.now() + TimeLimit.work;
  /** Until the service shows what it makes of it. */
  let isOpen = network.current().isConnected !== false;
  let reply: readonly AssistantMessage[] = [];
  let tellOfWords = () => {};
  const firstWords = new Promise<true>((resolve) => (tellOfWords = () => resolve(true)));

  const addWords = (words: readonly ReplyChunk[]) => {
    tellOfWords();
    const answeredId = words[0]?.triggered_by_user_message_id;
    reply = words.reduce(addToReply, reply);
    changeCalmly(({ messages, submissions }) => ({
      messages: mergeReply(isCommand ? messages : renameMessage(messages, message.id, answeredId), reply),
      submissions: new Map(submissions).set(submission, words.at(-1)?.id ?? null),
      failedCommand: null,
    }));
  };

  const converse = async (request: AbortSignal, extendLimit: (limit: number) => void) => {
    const response = await sendMessage(submission, request);
    if (request.aborted) return undefined;
    const { status } = response;
    if (isLostAnswer(status)) throw new Error(`The answer got lost: HTTP ${status}`);
    isOpen = response.ok;
    const refusal = findRefusal(status, status === 422 ? await response.json() : null, action, extra);
    if (status === 422) throw refusal ? new ChatApiError(refusal) : new Error('The answer has no validation error');
    if (refusal) return refusal;
    if (!response.body) throw new Error('No response body');

    await readLines(response.body, (lines) => {
      if (request.aborted) return;
      isOpen = false;
      readWords(lines, (words) => {
        extendLimit(TimeLimit.pause);
        addWords(words);
      });
    });
    // The coach may have nothing to say first, but it answers whoever wrote.
    if (reply.length === 0 && !(isCommand && response.ok)) throw new Error('The reply is empty');
    return undefined;
  };

  const fail = () => {
    const failedId = reply.at(-1)?.id ?? (isCommand ? undefined : message.id);
    // The service finishes what broke off.
    const mayArriveUntil = isOpen || reply.length > 0 ? workEnd : undefined;
    changeCalmly((state) => {
      if (!state.submissions.has(submission)) return {};
      return {
        ...withoutSubmission(state, submission),
        ...(failedId
          ? { messages: setFailure(state.messages, failedId, { hasFailed: true, mayArriveUntil }) }
          : { failedCommand: { ...submission, mayArriveUntil } }),
      };
    });
  };

  const finish = async () => {
    try {
      const refusal = await withTimeLimit(TimeLimit.work, signal, converse);
      changeCalmly((state) => withoutSubmission(state, submission));
      return refusal;
    } catch (error) {
      if (signal.aborted) return undefined;
      if (!(error instanceof ChatApiError)) {
        reportFailure(error, { action, errorType: 'unexpected' }, { ...extra, wasStreaming: reply.length > 0 });
      }
      fail();
      return undefined;
    }
  };

  conversation.changeSoon(({ submissions }) => {
    // Whoever writes doesn't wait for the coach to speak first.
    const others = [...submissions].filter(([other, wordId]) => wordId || !isCommandMessage(other.message));
    return { submissions: new Map([...others, [submission, null]]), failedCommand: null };
  });
  const end = finish();
  const answer = Promise.race([firstWords, end.then(() => true)]);
  answerInTime(async (press) => {
    if (await waitAtMost(SILENCE, answer)) return;
    const lookForIt = async () => {
      const isFound = await findReply();
      // The service answers, so it's only slow.
      press.waitUntil(workEnd);
      return isFound ?? answer;
    };
    await Promise.race([answer, lookForIt().catch(() => answer)]);
  }).catch(fail);
  return end;
};
