import { type ReactNode, useState } from 'react';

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

  return hasFailed ? fallback : <CardImage address={uri} onError={() => setFailedUri(uri)} variant={variant} />;
};

interface Props {
  path?: string | null;
  /** Without it there are waves in place of the picture. */
  assetToken?: string | null;
  /** Chooses the waves. */
  title?: string | null;
  colourTheme?: string | null;
  variant?: CardVariant;
}

export const CardPicture = ({ path, assetToken, title, colourTheme, variant = 'vertical' }: Props) => {
  const waves = (
    <FallbackWavesContainer variant={variant}>
      <FallbackWaves colourTheme={colourTheme} title={title} />
    </FallbackWavesContainer>
  );

  return path && assetToken ? (
    <Thumbnail address={`${path}?${assetToken}`} fallback={waves} key={path} variant={variant} />
  ) : (
    waves
  );
};
