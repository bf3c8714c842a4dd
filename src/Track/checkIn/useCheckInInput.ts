import { type SetStateAction, useEffect } from 'react';

import { createDraft, useDraft } from '@/state/drafts';
import { getLogoutSignal } from '@/state/session';

import type { Mood } from '../moods/moods';

export interface CheckInInput {
  /** Identifies one pass through the check-in flow. The ID stays the same when the user goes back a step. */
  runId: string;
  mood: Mood;
  feelingIds: readonly string[];
  note: string;
}

const emptyInput: CheckInInput = { runId: '', mood: 'OK', feelingIds: [], note: '' };

export const checkInDraft = createDraft('checkIn', emptyInput);

/**
 * Returns the user's input in one step of the check-in, and a function to change it. The input is cleared when the user
 * leaves the step. After a forced logout, the input is kept, so that the user can continue after signing in again.
 */
export const useCheckInInput = <Name extends keyof CheckInInput>(name: Name) => {
  const [input] = useDraft(checkInDraft);

  const setEntry = (change: SetStateAction<CheckInInput[Name]>) => {
    const latest = checkInDraft.read();
    checkInDraft.write({ ...latest, [name]: typeof change === 'function' ? change(latest[name]) : change });
  };

  useEffect(() => {
    const session = getLogoutSignal();
    return () => {
      const latest = checkInDraft.read();
      if (!session.aborted && latest !== emptyInput) checkInDraft.write({ ...latest, [name]: emptyInput[name] });
    };
  }, [name]);

  return [input[name], setEntry] as const;
};
