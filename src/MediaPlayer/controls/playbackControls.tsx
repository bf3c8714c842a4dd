import { ContentBack, ContentForward, type Icon, Pause, Play, Refresh } from '@/design/icons';
import { useRespondToMinDimension } from '@/design/responsive';
import { useTranslation } from '@/localisation';

import { PlayerButton, type PlayerButtonProps } from './PlayerButton';

interface MediaControlButtonProps extends PlayerButtonProps {
  Icon: Icon;
  label: string;
}

const MediaControlButton = ({ label, ...props }: MediaControlButtonProps) => {
  const { t } = useTranslation('media_player');
  const sizes = useRespondToMinDimension(phone, { S: tablet });

  return (
    <PlayerButton
      {...props}
      {...sizes}
      hint={`${t('controls.a11y_hint')} ${label}`}
      label={label}
      testID={`media-control-button-${label}`}
    />
  );
};

const phone = { width: 52, iconSize: 24, hitSlop: 2 };
const tablet = { width: 68, iconSize: 52, hitSlop: 4 };

type ControlName = 'play' | 'pause' | 'replay' | 'skip_backward' | 'skip_forward';

const createControl = (name: ControlName, Icon: Icon) =>
  function MediaControl(props: PlayerButtonProps) {
    const { t } = useTranslation('media_player');
    return <MediaControlButton {...props} Icon={Icon} label={t(`controls.${name}`)} />;
  };

export const PlayButton = createControl('play', Play);
export const PauseButton = createControl('pause', Pause);
export const ReplayButton = createControl('replay', Refresh);
export const SkipBackwardButton = createControl('skip_backward', ContentBack);
export const SkipForwardButton = createControl('skip_forward', ContentForward);
