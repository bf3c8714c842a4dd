import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { device } from '@/platform/device';

import { AuthWrapper, SubdomainPill } from '../frame';

/** What has to be answered before the app can be used. The back key doesn't lead past it. */
export const RequiredPage = ({ subdomain, children }: PropsWithChildren<{ subdomain: string }>) => {
  const navigation = useNavigation();
  // A link may open another screen above this one, and there the key works.
  useEffect(() => device.onBackKey(() => navigation.isFocused()), [navigation]);

  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <AuthWrapper>
        {subdomain ? <SubdomainPill>{subdomain}</SubdomainPill> : null}
        {children}
      </AuthWrapper>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
});
