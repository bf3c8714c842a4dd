import { Image, StyleSheet } from 'react-native';

interface Props {
  address: string;
  corners: { borderRadius?: number; borderTopLeftRadius?: number; borderTopRightRadius?: number };
  onError: () => void;
}

/** An image that fills its parent. Screen readers ignore it. */
export const Picture = ({ address, corners, onError }: Props) => (
  <Image
    accessibilityIgnoresInvertColors
    onError={onError}
    resizeMode="cover"
    source={{ uri: address }}
    style={[StyleSheet.absoluteFill, corners]}
  />
);
