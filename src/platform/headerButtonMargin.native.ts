export const headerButtonMargin = 0;
