export const extraHeaderMargin = 0;
