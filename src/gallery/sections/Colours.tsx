import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const Swatches = ({ colors }: { colors: Record<string, unknown> }) => (
  <View style={styles.row}>
    {Object.entries(colors).map(
      ([name, color]) =>
        typeof color === 'string' &&
        !/[1-8]00$/.test(name) && (
          <View key={name} style={styles.swatch}>
            <View style={[styles.color, { backgroundColor: color }]} />
            <BodyText sizes={[10]}>{name}</BodyText>
          </View>
        ),
    )}
  </View>
);

export default function ColoursGallery() {
  const { colors } = useTheme();
  const { staticPalette, text, background, border, mood } = colors;

  return (
    <GalleryPage>
      {Object.entries({ text, background, border, mood, staticPalette }).map(([name, group]) => (
        <GalleryExample key={name} title={name}>
          <Swatches colors={group} />
        </GalleryExample>
      ))}
      {Object.entries(staticPalette).map(
        ([name, scale]) =>
          typeof scale === 'object' && (
            <GalleryExample key={name} title={name}>
              <Swatches colors={scale} />
            </GalleryExample>
          ),
      )}
    </GalleryPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  swatch: { width: 64, gap: 2 },
  color: { height: 32, borderRadius: 8, borderWidth: 1, borderColor: 'rgba(127, 127, 127, 0.3)' },
});
