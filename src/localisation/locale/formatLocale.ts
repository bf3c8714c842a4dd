/** Two parts at most, the second in capitals: "en-gb" becomes "en-GB". */
export const formatLocale = (tag: string): string => {
  const [language, region] = tag.split('-');
  return region === undefined ? tag : `${language}-${region.toUpperCase()}`;
};
