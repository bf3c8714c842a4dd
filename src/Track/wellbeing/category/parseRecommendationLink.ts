const contents = ['explore', 'courses'] as const;

/** Returns the category or course to which a recommendation links, or `undefined` for any other link. */
export const parseRecommendationLink = (url: string) => {
  const path = url.replace(/\/*([?#].*)?$/, '');
  const content = contents.find((name) => path.includes(`/${name}/`));
  return content && { content, slug: path.slice(path.lastIndexOf('/') + 1) };
};
