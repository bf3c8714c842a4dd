/** Told to the whole app, with the id of the run through the steps. The Moods tab asks for the new entry then. */
export const checkInRecordedEvent = 'checkInRecorded';
