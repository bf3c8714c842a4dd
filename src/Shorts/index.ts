export {
  BottomDetails,
  CardContentContainer,
  CardDescriptionSeparator,
  CardTitle,
  FallbackWavesContainer,
  InnerDetailsText,
  InnerDetailTiming,
} from './card/cardPieces';
export { CardPicture } from './card/CardPicture';
export { CardRow } from './card/CardRow';
export { FallbackWaves } from './card/FallbackWaves';
export { PlayShortButton } from './card/PlayShortButton';
export { ShortCard } from './card/ShortCard';
export { getToolMediaTypeIcon, ToolTypes } from './card/toolTypes';
export { useCardColumnCount } from './card/useCardColumnCount';
export type { ToolSummary } from './downloads/ToolSummary';
export { getDownloadedTools } from './downloads/storedTools';
export { SHORT_FAVOURITES_SLUG, ShortFavouritesScreen } from './favourites/ShortFavouritesScreen';
export { getMediaUrl } from './toolsPlayer/mediaAddresses';
