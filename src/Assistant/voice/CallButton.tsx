import { StyleSheet } from 'react-native';

import { Close, type Icon as IconComponent, Microphone, MicrophoneSlash } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

interface Props {
  accessibilityLabel: string;
  Icon: IconComponent;
  iconSize: number;
  color?: string;
  onPress: () => void;
}

const CallButton = ({ Icon, iconSize, color, ...props }: Props) => {
  const { background, text } = useTheme().colors;

  return (
    <Touchable {...props} style={[styles.circle, { backgroundColor: color ?? background.inverse }]}>
      <Icon height={iconSize} primaryColor={text.inverse} width={iconSize} />
    </Touchable>
  );
};

export const LeaveChatButton = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation('assistant');
  return (
    <CallButton accessibilityLabel={t('chat.leave_chat_button.label')} Icon={Close} iconSize={24} onPress={onPress} />
  );
};

interface MuteButtonProps {
  isMuted: boolean;
  onChange: (isMuted: boolean) => void;
}

export const MuteButton = ({ isMuted, onChange }: MuteButtonProps) => {
  const { t } = useTranslation('assistant');
  const { danger } = useTheme().colors.background;

  return (
    <CallButton
      accessibilityLabel={t(isMuted ? 'voice.unmute_microphone.label' : 'voice.mute_microphone.label')}
      Icon={isMuted ? MicrophoneSlash : Microphone}
      color={isMuted ? danger : undefined}
      iconSize={32}
      onPress={() => onChange(!isMuted)}
    />
  );
};

const styles = StyleSheet.create({
  circle: { width: 54, height: 54, borderRadius: 27, alignItems: 'center', justifyContent: 'center' },
});
