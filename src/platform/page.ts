/** Shows where the app doesn't: in the browser's own bars, and beyond the end of what is scrolled. */
export const setPageColor = (color: string): void => {
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', color);
  document.documentElement.style.background = color;
  document.body.style.background = color;
};

/** Screen readers choose their voice by it. */
export const setPageLanguage = (tag: string): void => {
  if (typeof document !== 'undefined') document.documentElement.lang = tag;
};
