import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTheme } from '@/design/theme';
import { FallbackWaves, FallbackWavesContainer } from '@/Shorts';

interface ThumbnailProps {
  address: string;
  cornerRadius: number;
  fallback: ReactNode;
}

/** Each answer brings a new token. Only a picture that failed takes it, since any other would load again. */
const Thumbnail = ({ address, cornerRadius, fallback }: ThumbnailProps) => {
  const [uri, setUri] = useState(address);
  const [failedUri, setFailedUri] = useState<string>();
  const hasFailed = uri === failedUri;
  if (hasFailed && uri !== address) setUri(address);

  return hasFailed ? (
    fallback
  ) : (
    <Image
      onError={() => setFailedUri(uri)}
      resizeMode="cover"
      source={{ uri }}
      style={[styles.covering, { borderRadius: cornerRadius }]}
      testID="featured-hero-thumbnail"
    />
  );
};

interface CardPictureProps {
  path?: string | null;
  /** Without it there are waves in place of the picture. */
  assetToken?: string | null;
  /** Chooses the waves. */
  title?: string | null;
  colourTheme?: string | null;
  variant?: 'vertical' | 'horizontal';
  style?: ViewStyle;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** The framed picture of a course or a banner. */
export const CardPicture = ({
  path,
  assetToken,
  title,
  colourTheme,
  variant = 'vertical',
  style,
  children,
}: CardPictureProps) => {
  const { background, border, boxShadow } = useTheme().colors;
  const borderRadius = variant === 'horizontal' ? 8 : 12;
  const waves = (
    <FallbackWavesContainer variant={variant}>
      <FallbackWaves colourTheme={colourTheme} title={title} />
    </FallbackWavesContainer>
  );

  return (
    <View
      style={[
        styles.box,
        {
          borderRadius,
          borderColor: border.secondary,
          backgroundColor: background.primary,
          boxShadow: `0 8px 8px ${boxShadow}`,
        },
        style,
      ]}
    >
      {path && assetToken ? (
        <Thumbnail address={`${path}?${assetToken}`} cornerRadius={borderRadius} fallback={waves} key={path} />
      ) : (
        waves
      )}
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  covering: { position: 'absolute', width: '100%', height: '100%' },
  box: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
});
