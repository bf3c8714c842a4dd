import { type ReactNode, useState } from 'react';

import type { ShortTool } from '../downloads/ShortTool';
import { CardImage, type CardVariant, FallbackWavesContainer } from './cardPieces';
import { FallbackWaves } from './FallbackWaves';

interface ThumbnailProps {
  address: string;
  variant: CardVariant;
  fallback: ReactNode;
}

/** Each answer brings a new token. Only a picture that failed takes it, since any other would load again. */
const Thumbnail = ({ address, variant, fallback }: ThumbnailProps) => {
  const [uri, setUri] = useState(address);
  const [failedUri, setFailedUri] = useState<string>();
  const hasFailed = uri === failedUri;
  if (hasFailed && uri !== address) setUri(address);

  return hasFailed ? (
    fallback
  ) : (
    <CardImage onError={() => setFailedUri(uri)} source={{ uri }} testID="featured-hero-thumbnail" variant={variant} />
  );
};

interface Props {
  tool: ShortTool;
  assetToken?: string | null;
  variant: CardVariant;
}

export const CardPicture = ({ tool: { title, cloudinaryThumbnail, exploreCategory }, assetToken, variant }: Props) => {
  const path = cloudinaryThumbnail?.path;
  const waves = (
    <FallbackWavesContainer variant={variant}>
      <FallbackWaves colourTheme={exploreCategory?.colourTheme} title={title} />
    </FallbackWavesContainer>
  );

  return path && assetToken ? (
    <Thumbnail address={`${path}?${assetToken}`} fallback={waves} key={path} variant={variant} />
  ) : (
    waves
  );
};
