import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useRef } from 'react';
import { StyleSheet, type Text, View } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';

import { AuthWrapper, AuthWrapperHeading, CompanyNameHeader } from '../../frame';

interface Props extends PropsWithChildren {
  subdomain: string;
  title: string;
  subtitle?: string;
}

/** Layout of a registration step. Moves the focus to the title, so that screen readers announce the new step. */
export const RegistrationStepPage = ({ subdomain, title, subtitle, children }: Props) => {
  const titleRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef: titleRef });

  return (
    <AuthWrapper>
      <View style={styles.column}>
        <CompanyNameHeader companyName={subdomain} />
        <AuthWrapperHeading subtitle={subtitle} title={title} titleRef={titleRef} />
        {children}
      </View>
    </AuthWrapper>
  );
};

const styles = StyleSheet.create({
  column: { flexGrow: 1 },
});
