import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, type Text, View } from 'react-native';

import { HomeRouteName } from '@/app/navigation/routeNames';
import { HideAccessibilityElements, useAssignFocus } from '@/design/accessibility';
import { WifiOff } from '@/design/icons';
import { BodyText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { CarouselHeadingWrapper, ContentCarousel } from '@/Explore';
import { useTranslation } from '@/localisation';
import { useUserEntitlements } from '@/Services/entitlements';

import type { HomeNavigation, ModularHomeNavigationHandlers } from '../navigationHandlers';
import { AppLink } from '../pieces/AppLink';
import { CarouselOuterContainer } from '../pieces/CarouselOuterContainer';
import { SectionHeadingTitle } from '../pieces/SectionHeadingTitle';
import { useDownloads } from './useDownloads';

/** Maximum number of downloads on the Home tab. If there are more, a link opens the complete list. */
const MAX_VISIBLE_DOWNLOADS = 4;

const doNothing = () => undefined;

/** Title that gets the screen reader's focus when the downloads replace the normal Home tab. */
const Title = (props: ResponsiveTextProps) => {
  const navigation = useNavigation();
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation, focusRef, timeout: 100 });

  return <SectionHeadingTitle {...props} ref={focusRef} />;
};

/**
 * Emergency advice for offline users. Users with support services don't need it, because they have a tab with phone
 * numbers.
 */
const EmergencyNotice = () => {
  const { t } = useTranslation('help');
  const { tevoliHelp } = useUserEntitlements().entitlements;

  return tevoliHelp ? null : (
    <BodyText sizes={[FontSizes.fontSize16]} style={styles.emergency}>
      {t('country_picker.emergency')}
    </BodyText>
  );
};

const OfflineNotice = () => {
  const { t } = useTranslation('explore');
  const { text } = useTheme().colors;

  return (
    <View style={styles.notice} testID="offline-container">
      <View style={styles.title}>
        <HideAccessibilityElements>
          <WifiOff height={22} primaryColor={text.secondary} width={22} />
        </HideAccessibilityElements>
        <Title style={styles.titleText}>{t('offline_section.title')}</Title>
      </View>
      <BodyText accessibilityRole="summary" color={text.primary} sizes={[FontSizes.fontSize16]}>
        {t('offline_section.subtitle')}
      </BodyText>
      <EmergencyNotice />
    </View>
  );
};

interface DownloadsViewProps extends Pick<ModularHomeNavigationHandlers, 'onNavigateToolItem'> {
  navigation: HomeNavigation;
}

/** Replaces the normal Home tab while the device is offline. */
export const DownloadsView = ({ navigation, onNavigateToolItem }: DownloadsViewProps) => {
  const { t } = useTranslation('explore');
  const { content, updateDownloads } = useDownloads();

  if (!content) return null;
  if (content.length === 0) return <OfflineNotice />;
  return (
    <>
      <CarouselOuterContainer testID="downloads-container">
        <CarouselHeadingWrapper>
          <Title>{t('downloads_section.title')}</Title>
          {content.length > MAX_VISIBLE_DOWNLOADS && (
            <AppLink
              onPress={() => navigation.navigate(HomeRouteName.AllDownloads)}
              text={t('downloads_section.arrow_link_button.text')}
            />
          )}
        </CarouselHeadingWrapper>
        <ContentCarousel
          content={content.slice(0, MAX_VISIBLE_DOWNLOADS)}
          horizontal
          onNavigateSeriesItem={doNothing}
          onNavigateToolItem={(tool) => onNavigateToolItem(tool, 'explore-downloads')}
          updateDownloads={updateDownloads}
        />
      </CarouselOuterContainer>
      <EmergencyNotice />
    </>
  );
};

const styles = StyleSheet.create({
  notice: { gap: 8, paddingTop: 26 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titleText: { flexShrink: 1 },
  emergency: { marginTop: 16 },
});
