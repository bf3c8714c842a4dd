export const missingHeaderMargin = 0;
