import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { NavHelp } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { getHitSlopForSize } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { findUrgentHelpFolder } from '@/help/core';
import { useTranslation } from '@/localisation';
import { useUserEntitlements } from '@/Services/entitlements';

import { NEED_HELP_QUERY } from './needHelpQuery';

/**
 * Button that opens urgent help. Until the help content is loaded, the button is invisible but takes up its space, so
 * that the layout doesn't shift.
 */
export const NeedHelpButton = () => {
  const { t } = useTranslation('talk');
  const { colors } = useTheme();
  const navigation = useNavigation();
  const { entitlements } = useUserEntitlements();
  const { data } = useQuery(NEED_HELP_QUERY);

  const openHelp = () => {
    track('talk-need-immediate-help-clicked');
    navigation.navigate(RouteName.App, { screen: entitlements.tevoliHelp ? RouteName.TevoliHelp : RouteName.Help });
  };

  const content = (
    <>
      <NavHelp height={12} primaryColor={colors.text.primary} width={12} />
      <BodyText color={colors.text.primary} sizes={[FontSizes.fontSize12]} style={styles.text}>
        {t('need_help_card.title')}
      </BodyText>
    </>
  );

  if (!findUrgentHelpFolder(data?.helpContentRoot)) {
    return (
      <View aria-hidden style={[styles.link, styles.unseen]} testID="invisibility-wrapper">
        {content}
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={t('need_help_card.title')}
      hitSlop={getHitSlopForSize({ width: 48, height: 34 })}
      onPress={openHelp}
      style={styles.link}
    >
      {content}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4, paddingVertical: 8 },
  text: { flexShrink: 1 },
  unseen: { opacity: 0 },
});
