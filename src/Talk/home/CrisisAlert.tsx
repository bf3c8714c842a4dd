import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Alert } from '@/design/Alert';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { FontSizes, staticPalette } from '@/design/tokens';
import { openHelpFolder } from '@/help';
import { findUrgentHelpFolder } from '@/help/core';
import { Trans } from '@/localisation';

import { NEED_HELP_QUERY } from '../layout/needHelpQuery';

/** Links to urgent help, for a user who is in danger and can't wait for a session. */
export const CrisisAlert = () => {
  const { semiBold } = useTheme().typography.fontWeights;
  const navigation = useNavigation();
  const { data } = useQuery(NEED_HELP_QUERY);

  const openHelp = () => openHelpFolder(navigation, findUrgentHelpFolder(data?.helpContentRoot));

  return (
    <Alert
      orientation="vertical"
      outerStyle={styles.alert}
      title={
        <Trans
          components={{
            help_link: (
              <TextLink
                color={staticPalette.blue.blue700}
                onPress={openHelp}
                sizes={[FontSizes.fontSize16]}
                weight={semiBold}
              />
            ),
          }}
          i18nKey="talk:crisis_alert.body"
        />
      }
      variant="warning"
    />
  );
};

const styles = StyleSheet.create({
  alert: { marginBottom: 36 },
});
