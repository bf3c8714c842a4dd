/** The last segment. Undefined when there is none. */
export const extractSlugNameFromPath = (path?: string) => path?.trim().toLowerCase().split('/').filter(Boolean).at(-1);
