interface Props {
  address: string;
  corners: { borderRadius?: number; borderTopLeftRadius?: number; borderTopRightRadius?: number };
  onError: () => void;
}

/** The `Image` of react-native-web measures and draws itself anew while it loads, which long lists can't afford. */
export const Picture = ({ address, corners, onError }: Props) => (
  <img
    alt=""
    draggable={false}
    onError={onError}
    src={address}
    style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover', ...corners }}
  />
);
