export const areTopTabsSwipeable = true;
