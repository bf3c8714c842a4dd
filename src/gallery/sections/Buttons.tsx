import { StyleSheet, View } from 'react-native';

import { Button, ButtonVariant } from '@/design/Button';
import { SizedTevoliLogo } from '@/design/Logo';
import { Colors } from '@/design/tokens';

import { GalleryExample, GalleryPage } from '../GalleryPage';

export default function ButtonsGallery() {
  return (
    <GalleryPage>
      {Object.entries(ButtonVariant).map(([name, variant]) => (
        <GalleryExample key={name} title={name}>
          <View style={[styles.row, /Dark$/.test(name) && styles.dark]}>
            <Button title="Continue" transparent={/Dark$/.test(name)} variant={variant} />
            <Button disabled title="Disabled" transparent={/Dark$/.test(name)} variant={variant} />
            <Button loading loadingTitle="Saving" title="Save" transparent={/Dark$/.test(name)} variant={variant} />
          </View>
        </GalleryExample>
      ))}
      <GalleryExample title="Sizes">
        <Button title="Small" />
        <Button size="medium" title="Medium" />
        <Button size="large" title="Large, with a title that needs a second line on a phone" />
      </GalleryExample>
      <GalleryExample title="Logo">
        <SizedTevoliLogo accessibilityLabel="Tevoli" />
      </GalleryExample>
    </GalleryPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  dark: { padding: 12, backgroundColor: Colors.scarpa },
});
