import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { AuthWrapper, AuthWrapperHeading, CompanyNameHeader } from '../../frame';

interface Props extends PropsWithChildren {
  subdomain: string;
  title: string;
  subtitle?: string;
}

/** What the steps have in common. */
export const StepPage = ({ subdomain, title, subtitle, children }: Props) => (
  <AuthWrapper>
    <View style={styles.column}>
      <CompanyNameHeader companyName={subdomain} />
      <AuthWrapperHeading subtitle={subtitle} title={title} />
      {children}
    </View>
  </AuthWrapper>
);

const styles = StyleSheet.create({
  column: { flexGrow: 1 },
});
