interface Props {
  address: string;
  corners: { borderRadius?: number; borderTopLeftRadius?: number; borderTopRightRadius?: number };
  onError: () => void;
}

/** An image that fills its parent. Uses `<img>`, because react-native-web's `Image` is too slow in long lists. */
export const Picture = ({ address, corners, onError }: Props) => (
  <img
    alt=""
    draggable={false}
    onError={onError}
    src={address}
    style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover', ...corners }}
  />
);
