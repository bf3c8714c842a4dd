import { useQuery } from '@apollo/client/react';
import { StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { RouteName } from '@/app/navigation/routeNames';
import { OfflineErrorView } from '@/Common/offline';
import { useUserEntitlements } from '@/Services/entitlements';

import { WhenKnown } from '../WhenKnown';
import { fetchHelpContentRootQuery } from './documents';
import { HelpCategoryView } from './HelpCategoryView';

/** Whose employer pays for support services finds those here instead. */
const useSupportServicesInstead = () => {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const { tevoliHelp } = useUserEntitlements().entitlements;

  useEffect(() => {
    // In this screen's place, so that every way back leads past it.
    if (tevoliHelp && isFocused) navigation.dispatch({ ...StackActions.replace(RouteName.TevoliHelp), source: key });
  }, [navigation, key, isFocused, tevoliHelp]);
};

export const HelpContentRootScreen = () => {
  useSupportServicesInstead();
  const answer = useQuery(fetchHelpContentRootQuery);
  const root = answer.data?.helpContentRoot;
  const folders = root && 'items' in root ? (root.items ?? []) : [];

  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.screen}>
      <WhenKnown answer={answer} isKnown={Boolean(root)} offline={<OfflineErrorView />}>
        <HelpCategoryView items={folders.filter((folder) => folder !== null)} />
      </WhenKnown>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
