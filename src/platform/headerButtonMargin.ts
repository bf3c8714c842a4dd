/** Margin beside the header buttons in a browser, in points. Native headers have this margin already. */
export const headerButtonMargin = 16;
