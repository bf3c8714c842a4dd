/** The part of the app that a link leads to: "explore" of "https://acme.example/explore/courses". */
export const urlToFeature = (url: string): string => {
  const path = url.replace(/^[a-z][\w+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*/, '');
  return path.split('/').find(Boolean) ?? '';
};
