/** Returns the first path segment of a link, like "explore" for "https://acme.example/explore/courses". */
export const urlToFeature = (url: string): string => {
  const path = url.replace(/^[a-z][\w+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*/, '');
  return path.split('/').find(Boolean) ?? '';
};
