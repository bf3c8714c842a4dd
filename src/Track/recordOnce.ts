import type { IsWaitedFor } from '@/state/sending/answerInTime';

/**
 * For a flow that records one thing. Whoever goes back a step while it's sent, and submits again, gets what was recorded
 * and doesn't record another.
 */
export const recordOnce = <Input, Result>(
  send: (input: Input, isWaitedFor: IsWaitedFor) => Promise<Result>,
  onRecorded: (result: Result, input: Input) => void,
) => {
  let recorded: { result: Result } | undefined;

  return async (input: Input, isWaitedFor: IsWaitedFor): Promise<Result> => {
    if (recorded) return recorded.result;
    const result = await send(input, isWaitedFor);
    // Two presses may both learn of it.
    if (!recorded) {
      recorded = { result };
      onRecorded(result, input);
    }
    return recorded.result;
  };
};
