export const extractSlugNameFromPath = (path?: string) => path?.trim().toLowerCase().split('/').filter(Boolean).at(-1);
