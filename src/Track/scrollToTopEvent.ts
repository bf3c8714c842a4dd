/** Told to the whole app when the Track tab is pressed. The score screen in front scrolls up then. */
export const scrollToTopEvent = 'scrollToTop';
