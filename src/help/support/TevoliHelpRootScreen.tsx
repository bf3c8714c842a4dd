import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import PaddedContentContainer from '@/design/ContentContainer';
import { useUserEntitlements } from '@/Services/entitlements';

import { ServicesAlert } from '../ServicesAlert';
import { WhenKnown } from '../WhenKnown';
import { EapPrivacyPolicy } from './EapPrivacyPolicy';
import { EapServiceCard } from './EapServiceCard';
import { HelpHeader } from './HelpHeader';
import { HelpLocationSelect } from './HelpLocationSelect';
import { ResourcesView } from './ResourcesView';
import { type SupportService, useSupportServices } from './useSupportServices';

/** Whose employer doesn't pay for these services finds help in the menu. */
const useLeaveWithoutServices = () => {
  const navigation = useNavigation();
  const { entitlements, isKnown, loading } = useUserEntitlements();
  const hasLeft = useRef(false);
  const mustLeave = isKnown && !loading && !entitlements.tevoliHelp;

  useEffect(() => {
    if (!mustLeave || hasLeft.current) return;
    hasLeft.current = true;
    navigation.navigate(RouteName.Utilities);
  }, [navigation, mustLeave]);
};

/** The support services that the employer pays for, which are a telephone call away. */
export const TevoliHelpRootScreen = () => {
  useLeaveWithoutServices();
  const navigation = useNavigation();
  const support = useSupportServices();
  const { countryCode, needsCountry, contact, services, loading, refetch } = support;
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const hasServices = services.length > 0;

  const openService = ({ id, serviceName }: SupportService) => {
    track('help_eap_service_selected', { serviceName, serviceId: id });
    navigation.navigate(RouteName.App, { screen: RouteName.HelpEapService, params: { id } });
  };

  if (needsCountry || isPickerOpen) {
    return (
      <SafeAreaView style={styles.screen}>
        <HelpLocationSelect handleClose={countryCode ? () => setIsPickerOpen(false) : undefined} refetch={refetch} />
      </SafeAreaView>
    );
  }

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <View>
          {countryCode && (
            <HelpHeader
              countryCode={countryCode}
              eapDisplayName={contact?.eapProvider?.displayName}
              onClickCountryPicker={() => setIsPickerOpen(true)}
            />
          )}
          <PaddedContentContainer style={styles.services}>
            {hasServices && !countryCode && !loading && <ServicesAlert onRetry={() => void refetch()} />}
            <WhenKnown answer={support} isKnown={hasServices}>
              {services.map((service) => (
                <EapServiceCard key={service.id} onNavigateToService={openService} service={service} />
              ))}
            </WhenKnown>
          </PaddedContentContainer>
        </View>
        {hasServices && (
          <>
            <ResourcesView countryCode={countryCode} />
            <EapPrivacyPolicy countryCode={countryCode} provider={contact?.eapProvider} />
          </>
        )}
      </ScrollView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'space-between' },
  services: { gap: 12 },
});
