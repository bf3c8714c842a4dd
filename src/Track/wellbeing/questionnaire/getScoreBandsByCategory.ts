const categoryKeys = ['fulfilment', 'connection', 'coping', 'sleep', 'happiness', 'calmness', 'health'];
const bandNames = ['low', 'mid', 'high'];

type Category = { key: string | null; band: string | null } | null;

/** Returns analytics properties with the band of each known category, such as `{ sleep: 'low' }`. */
export const getScoreBandsByCategory = (categories: readonly Category[]) =>
  Object.fromEntries(
    categories.flatMap((category) => {
      const band = category?.band?.toLowerCase() ?? '';
      const isKnown = category?.key && categoryKeys.includes(category.key) && bandNames.includes(band);
      return isKnown ? [[category.key, band]] : [];
    }),
  );
