/** Emitted after a check-in was recorded, so that the Moods tab refetches. */
export const checkInRecordedEvent = 'checkInRecorded';
