import { ContentBack, ContentForward, Pause, Play, Refresh } from '@/design/icons';
import { useRespondToMinDimension } from '@/design/responsive';
import { useTranslation } from '@/localisation';

import { PlayerButton, type PlayerButtonProps } from './PlayerButton';

const icons = {
  play: Play,
  pause: Pause,
  replay: Refresh,
  skip_backward: ContentBack,
  skip_forward: ContentForward,
};

interface Props extends PlayerButtonProps {
  name: keyof typeof icons;
}

/**
 * All controls share one component. Otherwise, the play button would lose the focus when it turns into the pause
 * button.
 */
export const MediaControlButton = ({ name, ...props }: Props) => {
  const { t } = useTranslation('media_player');
  const sizes = useRespondToMinDimension(phone, { S: tablet });
  const label = t(`controls.${name}`);

  return (
    <PlayerButton
      {...props}
      {...sizes}
      hint={`${t('controls.a11y_hint')} ${label}`}
      Icon={icons[name]}
      label={label}
      testID={`media-control-button-${label}`}
    />
  );
};

const phone = { width: 52, iconSize: 24, hitSlop: 2 };
const tablet = { width: 68, iconSize: 52, hitSlop: 4 };
