const categoryKeys = ['fulfilment', 'connection', 'coping', 'sleep', 'happiness', 'calmness', 'health'];
const bandNames = ['low', 'mid', 'high'];

type Category = { key: string | null; band: string | null } | null;

/** What is told of a score: each category that is known, with its band in small letters. */
export const getBandsByCategory = (categories: readonly Category[]) =>
  Object.fromEntries(
    categories.flatMap((category) => {
      const band = category?.band?.toLowerCase() ?? '';
      const isKnown = category?.key && categoryKeys.includes(category.key) && bandNames.includes(band);
      return isKnown ? [[category.key, band]] : [];
    }),
  );
