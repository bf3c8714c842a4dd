import { StyleSheet, View } from 'react-native';

import { sheet } from '@/design/icons/generated/sheet';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';

import { Specimens } from '../Specimens';

/** Sizes that callers use for what is no small sign. */
const pictures =
  /^(Waves|Header|TevoliIndexWalkthrough|FingerPuppet|InviteColleague|SendInvite|UpdateApp|NoConnection|Roz)/;

export default function Icons() {
  const { text, staticPalette } = useTheme().colors;

  return (
    <Specimens>
      <View style={styles.sheet}>
        {Object.entries(sheet).map(([name, Icon]) => {
          const isPicture = pictures.test(name);
          return (
            <View key={name} style={isPicture ? styles.picture : styles.icon}>
              <Icon
                height={isPicture ? 120 : 32}
                primaryColor={isPicture ? staticPalette.aqua.aqua7 : text.primary}
                secondaryColor={isPicture ? staticPalette.aqua.aqua6 : staticPalette.aqua.aqua3}
                tertiaryColor={staticPalette.aqua.aqua1}
                width={isPicture ? 160 : 32}
              />
              <BodyText align="center" numberOfLines={1} sizes={[8]}>
                {name}
              </BodyText>
            </View>
          );
        })}
      </View>
    </Specimens>
  );
}

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  icon: { width: 64, alignItems: 'center', gap: 4 },
  picture: { width: 168, alignItems: 'center', gap: 4 },
});
