/**
 * Whether the user can swipe to the next tab at the top of a screen. Off in a browser, where scrolling inside a tab
 * would also change the tab.
 */
export const areTopTabsSwipeable = false;
