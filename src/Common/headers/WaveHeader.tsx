import { useNavigation } from '@react-navigation/native';
import { memo, useRef } from 'react';
import { StyleSheet, type Text, View } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';
import { HeaderWave, type Icon } from '@/design/icons';
import { useWindowSize } from '@/design/responsive';
import { BodyText, HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import type { BackButtonProps } from '../BackButton';
import { BackButtonNavigation } from './BackButtonNavigation';
import { CardIcon } from './CardIcon';

export const SubheaderWave = ({ width = 450 }: { width?: number }) => (
  <HeaderWave height={(width * 32) / 375} primaryColor={useTheme().colors.background.secondary} width={width} />
);

interface Props {
  title: string;
  summary?: string;
  icon?: Icon;
  showBack?: boolean;
  backHandler?: BackButtonProps['onPress'];
}

/** A page header with its own background colour and a wave-shaped lower edge. */
export const WaveHeader = memo(function WaveHeader({ title, summary, icon, showBack = false, backHandler }: Props) {
  const { colors, typography } = useTheme();
  const { width } = useWindowSize();
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef });

  return (
    <View>
      {showBack && <BackButtonNavigation onPress={backHandler} style={styles.back} />}
      <View style={styles.block}>
        <View style={styles.row}>
          {icon && (
            <View style={styles.icon}>
              <CardIcon Icon={icon} />
            </View>
          )}
          <HeadingText ref={focusRef} sizes={sizes.title} style={styles.title} weight={typography.fontWeights.medium}>
            {title}
          </HeadingText>
        </View>
        {summary && (
          <BodyText color={colors.text.primary} sizes={sizes.summary}>
            {summary}
          </BodyText>
        )}
      </View>
      <View style={[styles.wave, { backgroundColor: colors.background.primary }]}>
        <SubheaderWave width={width} />
      </View>
    </View>
  );
});

const sizes = { title: [FontSizes.fontSize24], summary: [FontSizes.fontSize16] };

const styles = StyleSheet.create({
  back: { alignSelf: 'flex-start' },
  block: { marginTop: 10, marginBottom: 8, marginHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  icon: { marginRight: 8 },
  title: { flexShrink: 1 },
  wave: { paddingBottom: 14 },
});
