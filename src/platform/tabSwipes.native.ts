/** Whether a swipe changes the tabs at the top. */
export const canSwipeTabs = true;
