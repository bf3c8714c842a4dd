/** Whether a swipe changes the tabs at the top. Here it would also do so when it scrolls something on the tab. */
export const canSwipeTabs = false;
