import { StyleSheet, View } from 'react-native';

import { Alert } from '@/design/Alert';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes, staticPalette } from '@/design/tokens';
import { Trans } from '@/localisation';

import { SettingsLink } from '../SettingsLink';
import { HelpButton } from './HelpButton';

const sizes = [FontSizes.fontSize12];

interface Props {
  showHelpButton: boolean;
  onHelpRequired: () => void;
  shouldShowNotificationAlert: boolean;
  onOpenSettings: () => void;
}

export const VoiceRoomHeader = ({
  showHelpButton,
  onHelpRequired,
  shouldShowNotificationAlert,
  onOpenSettings,
}: Props) => {
  const { semiBold } = useTheme().typography.fontWeights;

  return (
    <View style={styles.header}>
      {shouldShowNotificationAlert && (
        <Alert
          title={
            <BodyText color={staticPalette.black} sizes={sizes} weight={semiBold}>
              <Trans
                components={{
                  settings_link: (
                    <SettingsLink
                      i18nKey="voice.notification_permissions.link"
                      onOpenSettings={onOpenSettings}
                      sizes={sizes}
                    />
                  ),
                }}
                i18nKey="assistant:voice.notification_permissions.label"
              />
            </BodyText>
          }
          variant="warning"
        />
      )}
      {showHelpButton && <HelpButton onHelpRequired={onHelpRequired} />}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { gap: 8 },
});
