const contents = ['explore', 'courses'] as const;

/** The category or the course that a link in a recommendation leads to. Other links lead out of here. */
export const readRecommendationLink = (url: string) => {
  const path = url.replace(/\/*([?#].*)?$/, '');
  const content = contents.find((name) => path.includes(`/${name}/`));
  return content && { content, slug: path.slice(path.lastIndexOf('/') + 1) };
};
