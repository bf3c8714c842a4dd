import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { device } from '@/platform/device';

import { AuthWrapper, SubdomainPill } from '../frame';

/** Page that the user must complete before using the app. The back key is disabled. */
export const RequiredFormPage = ({ subdomainLabel, children }: PropsWithChildren<{ subdomainLabel: string }>) => {
  const navigation = useNavigation();
  // Blocks the back key only while this page is focused. If a link has opened another screen on top of this page, the
  // back key must close that screen.
  useEffect(() => device.onBackKey(() => navigation.isFocused()), [navigation]);

  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <AuthWrapper>
        {subdomainLabel ? <SubdomainPill>{subdomainLabel}</SubdomainPill> : null}
        {children}
      </AuthWrapper>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
});
