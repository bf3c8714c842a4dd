import { useEffect } from 'react';

import { useAppState } from '@/app/useAppState';
import { network } from '@/platform/network';
import { pause } from '@/state/sending/answerInTime';

import { useAssistant } from '../state/AssistantProvider';
import type { Conversation } from '../state/conversation';
import { fetchNewestMessages } from './conversationHistory';
import { mergeNewestPage } from './historyPage';

/**
 * Before each look, in milliseconds. A connection that has just come back may carry nothing yet, and the service may still
 * be at an answer.
 */
const PAUSES = [0, 2000, 6000, 18_000];

/** Takes over what was answered although it was told as failed. */
const findLateAnswers = async (conversation: Conversation) => {
  const { signal, change } = conversation.begin();
  for (const time of PAUSES) {
    await pause(time);
    const { messages, failedCommand } = conversation.read();
    const failure = failedCommand ?? messages.findLast(({ hasFailed }) => hasFailed);
    if (!failure || signal.aborted) return;

    const isOver = Date.now() >= (failure.mayArriveUntil ?? 0);
    const page = await fetchNewestMessages(signal).catch(() => null);
    if (!page) continue;
    change((state) => {
      const merged = mergeNewestPage(state.messages, page, [...state.submissions.keys()]);
      const latest = merged.at(-1);
      // The service may have a message before it has answered it.
      if (latest?.role === 'user' && !latest.hasFailed) return {};
      const isAnswered = latest?.id !== state.messages.at(-1)?.id;
      return { messages: merged, failedCommand: isAnswered ? null : state.failedCommand };
    });
    if (isOver) return;
  }
};

/** An answer that got lost on its way is there with the next look, which comes with the connection and with the app. */
export const useLateAnswers = () => {
  const conversation = useAssistant();

  useAppState({ onForeground: () => void findLateAnswers(conversation) });
  useEffect(
    () =>
      network.onChange(({ isConnected }) => {
        if (isConnected) void findLateAnswers(conversation);
      }),
    [conversation],
  );
};
