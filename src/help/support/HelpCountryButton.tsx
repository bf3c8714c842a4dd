import { StyleSheet } from 'react-native';

import { createLazyScreen } from '@/app/navigation/createLazyScreen';
import { HideAccessibilityElements } from '@/design/accessibility';
import { ChevronDown } from '@/design/icons';
import { IconButton } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import { enGB } from '@/localisation/catalogues/en-GB';

// `Flag` is loaded lazily, because its module contains the flags of all countries. If loading fails, the button has no
// flag.
const Flag = createLazyScreen(() => import('./Flag').catch(() => ({ default: () => null })));

const FLAG_SIZE = 24;

const isNamed = (code: string): code is keyof typeof enGB.country => Object.hasOwn(enGB.country, code);

interface Props {
  countryCode: string;
  onClick: () => void;
}

/** Shows the selected country. A press opens the country picker. */
export const HelpCountryButton = ({ countryCode, onClick }: Props) => {
  const { t } = useTranslation('country');
  const { background, text } = useTheme().colors;
  const code = countryCode.toUpperCase();
  const name = isNamed(code) ? t(code) : code;

  return (
    <IconButton
      accessibilityLabel={name}
      onPress={onClick}
      style={[styles.button, { backgroundColor: background.disabled, borderColor: text.secondary }]}
    >
      <HideAccessibilityElements style={styles.flag}>
        <Flag countryCode={code} size={FLAG_SIZE} />
      </HideAccessibilityElements>
      <BodyText color={text.primary} sizes={[FontSizes.fontSize14]} style={styles.name}>
        {name}
      </BodyText>
      <ChevronDown height={12} primaryColor={text.primary} width={12} />
    </IconButton>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    marginTop: 16,
    borderWidth: 1,
    borderRadius: 1000,
  },
  flag: { width: FLAG_SIZE, height: FLAG_SIZE, borderRadius: FLAG_SIZE / 2, overflow: 'hidden' },
  name: { flexShrink: 1 },
});
