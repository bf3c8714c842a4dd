export { HTMLFragment as default } from './HTMLFragment';
export { normalizeLinkSpaces, normalizeNewLines } from './normalizeText';
export type { HTMLFragmentProps, HTMLFragmentRenderer, HTMLFragmentRendererMap, ListItemPosition } from './types';
