import { useApolloClient } from '@apollo/client/react';
import { type ReactNode, useEffect, useState } from 'react';

import { readAssetToken, useLatestAssetToken } from '../assetToken';
import { ASSET_TOKEN_QUERY } from '../downloads/documents';
import { CardImage, type CardVariant, FallbackWavesContainer } from './cardPieces';
import { FallbackWaves } from './FallbackWaves';

interface TokenWaitProps {
  refused: string | undefined;
  onToken: (token: string) => void;
  children: ReactNode;
}

/** Stands in for the picture until an answer has brought another token. */
const TokenWait = ({ refused, onToken, children }: TokenWaitProps) => {
  const latest = useLatestAssetToken();

  useEffect(() => {
    if (latest && latest !== refused) onToken(latest);
  }, [latest, refused, onToken]);

  return children;
};

interface ThumbnailProps {
  path: string;
  assetToken?: string;
  variant: CardVariant;
  fallback: ReactNode;
}

/** Keeps its address until it fails, since with another it would load again. */
const Thumbnail = ({ path, assetToken, variant, fallback }: ThumbnailProps) => {
  const client = useApolloClient();
  const [token, setToken] = useState(() => assetToken ?? readAssetToken(client));
  const [refused, setRefused] = useState<string>();

  const handleError = () => {
    setRefused(token);
    // Once: what fails with a new one as well isn't there, or the connection isn't. Then any later answer's is tried.
    if (!refused) client.query({ query: ASSET_TOKEN_QUERY, fetchPolicy: 'network-only' }).catch(() => undefined);
  };

  if (token !== refused) return <CardImage address={`${path}?${token}`} onError={handleError} variant={variant} />;
  return (
    <TokenWait onToken={setToken} refused={refused}>
      {fallback}
    </TokenWait>
  );
};

interface Props {
  path?: string | null;
  /** The latest of any answer unless the card brings its own. */
  assetToken?: string;
  /** Chooses the waves, which stand in for a picture. */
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

  return path ? <Thumbnail assetToken={assetToken} fallback={waves} key={path} path={path} variant={variant} /> : waves;
};
