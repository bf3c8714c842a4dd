import { useFormSubmission } from '@/Common/forms';

import { recordFinishedSegment, type SegmentCompletionInfo, trackSegmentCompletion } from './recordFinishedSegment';

export const useCompleteSegment = (segment: SegmentCompletionInfo) => {
  const { submit, isSending, message } = useFormSubmission({ send: recordFinishedSegment });

  return {
    completeSegment: (seconds: number, finishedAt = Date.now()) => submit({ ...segment, seconds, finishedAt }),
    /**
     * Sends the analytics events without recording the completion. Players call this function when the media has ended.
     */
    trackSegmentCompleted: () => trackSegmentCompletion(segment),
    isCompleting: isSending,
    hasFailed: message !== undefined,
  };
};

export type SegmentCompletion = ReturnType<typeof useCompleteSegment>;
