/** Told to the whole app. The Moods tab asks for the new entry then. */
export const checkInRecordedEvent = 'checkInRecorded';
