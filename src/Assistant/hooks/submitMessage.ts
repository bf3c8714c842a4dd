import type { ReplyChunk } from '../__generated__/client/models';
import { ChatApiError } from '../state/ChatApiError';
import type { Conversation, ConversationState, Submission } from '../state/conversation';
import { type AssistantMessage, isCommandMessage } from '../state/messages';
import { readLines } from '../utils/readLines';
import { findRefusal, type Refusal, reportFailure } from '../utils/refusals';
import { addToReply, mergeReply, renameMessage, setFailed } from './reply';
import { sendMessage } from './sendMessage';

const action = 'submit-message';

const withoutSubmission = ({ submissions }: ConversationState, ended: Submission) => ({
  submissions: new Map([...submissions].filter(([submission]) => submission !== ended)),
});

/** Ends with the reply. What fails is kept for another try. */
export const submitMessage = async (
  conversation: Conversation,
  submission: Submission,
  conversationId: string | undefined,
): Promise<Refusal | undefined> => {
  const { message, chatModelId } = submission;
  const isCommand = isCommandMessage(message);
  const extra = { conversationId, messageType: isCommand ? message.subtype : message.role, chatModelId };
  const { signal, changeCalmly } = conversation.begin();
  let reply: readonly AssistantMessage[] = [];

  const receive = (lines: string[]) => {
    if (signal.aborted) return;
    const chunks = lines.map((line): ReplyChunk => JSON.parse(line));
    const usable = chunks.filter(({ id, content }) => content.value && id);
    if (usable.length > 0) {
      const answeredId = usable[0]?.triggered_by_user_message_id;
      reply = usable.reduce(addToReply, reply);
      changeCalmly(({ messages, submissions }) => ({
        messages: mergeReply(isCommand ? messages : renameMessage(messages, message.id, answeredId), reply),
        submissions: new Map(submissions).set(submission, usable.at(-1)?.id ?? null),
      }));
    }
  };

  conversation.changeSoon(({ submissions }) => ({
    submissions: new Map(submissions).set(submission, null),
    failedCommand: null,
  }));
  try {
    const response = await sendMessage(submission, signal);
    if (signal.aborted) return undefined;
    const { status } = response;
    const refusal = findRefusal(status, status === 422 ? await response.json() : null, action, extra);
    if (status === 422) throw refusal ? new ChatApiError(refusal) : new Error('The answer has no validation error');
    if (refusal) {
      changeCalmly((state) => withoutSubmission(state, submission));
      return refusal;
    }
    if (!response.body) throw new Error('No response body');
    await readLines(response.body, receive);
    // The coach may have nothing to say first, but it answers whoever wrote.
    if (reply.length === 0 && !(isCommand && response.ok)) throw new Error('The reply is empty');
    changeCalmly((state) => withoutSubmission(state, submission));
  } catch (error) {
    if (signal.aborted) return undefined;
    if (!(error instanceof ChatApiError)) {
      reportFailure(error, { action, errorType: 'unexpected' }, { ...extra, wasStreaming: reply.length > 0 });
    }
    const failedId = reply.at(-1)?.id ?? (isCommand ? undefined : message.id);
    changeCalmly((state) => ({
      ...withoutSubmission(state, submission),
      ...(failedId ? { messages: setFailed(state.messages, failedId, true) } : { failedCommand: submission }),
    }));
  }
  return undefined;
};
