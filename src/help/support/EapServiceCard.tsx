import { StyleSheet } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { Arrow } from '@/design/icons';
import { DynamicIcon } from '@/design/icons/DynamicIcon';
import { PressableScale } from '@/design/pressables';
import { HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { BorderRadii, FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { getSupportServiceIcon } from './getSupportServiceIcon';
import type { SupportService } from './useSupportServices';

interface Props {
  service: SupportService;
  onNavigateToService: (service: SupportService) => void;
}

export const EapServiceCard = ({ service, onNavigateToService }: Props) => {
  const { t } = useTranslation('help');
  const { colors, typography } = useTheme();
  const { primary, secondary } = colors.text;

  return (
    <PressableScale
      accessibilityLabel={t('eap_service.service_card.a11y_label', { serviceName: service.serviceName })}
      onPress={() => onNavigateToService(service)}
      style={[styles.card, { backgroundColor: colors.background.card, borderColor: colors.border.secondary }]}
    >
      <HideAccessibilityElements style={styles.row}>
        <DynamicIcon
          Icon={getSupportServiceIcon(service.icon)}
          height={16}
          primaryColor={primary}
          secondaryColor={secondary}
          width={16}
        />
        <HeadingText
          color={primary}
          sizes={[FontSizes.fontSize16]}
          style={styles.name}
          weight={typography.fontWeights.bold}
        >
          {service.serviceName}
        </HeadingText>
        <Arrow height={16} primaryColor={primary} width={16} />
      </HideAccessibilityElements>
    </PressableScale>
  );
};

const styles = StyleSheet.create({
  card: { padding: 20, borderWidth: 1, borderRadius: BorderRadii.radius12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
