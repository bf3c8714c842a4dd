import {
  AndroidShare,
  AppleShare,
  Favourite,
  FavouritePressed,
  RepeatActiveV2,
  RepeatV2,
  TranscriptV3,
} from '@/design/icons';
import { useRespondToMinDimension } from '@/design/responsive';
import { useTranslation } from '@/localisation';
import { device } from '@/platform/device';

import { PlayerButton, type PlayerButtonProps } from './PlayerButton';

const phone = { width: 48, iconSize: 24 };
const tablet = { width: 40, iconSize: 32 };

const useSizes = () => useRespondToMinDimension(phone, { S: tablet });

/** Both states share one component. With two components, the button would lose the focus when the user presses it. */
export const FavouriteButton = ({ isFavourite, ...props }: PlayerButtonProps & { isFavourite: boolean }) => {
  const { t } = useTranslation('media_player');
  const label = t(isFavourite ? 'controls.unfavourite' : 'controls.favourite');

  return (
    <PlayerButton
      {...props}
      {...useSizes()}
      hint={label}
      Icon={isFavourite ? FavouritePressed : Favourite}
      label={label}
      testID="favourite-button"
    />
  );
};

export const TranscriptButton = ({ style, ...props }: PlayerButtonProps) => {
  const { t } = useTranslation('media_player');
  const marginRight = useRespondToMinDimension(0, { S: 8 });

  return (
    <PlayerButton
      {...props}
      {...useSizes()}
      hint={t('controls.transcript_button.a11y_hint')}
      Icon={TranscriptV3}
      label={t('controls.transcript_button.a11y_label')}
      style={[{ marginRight }, style]}
      testID="transcriptbutton-button"
    />
  );
};

/** The button's label describes the current state, not the effect of a press. */
export const LoopButton = ({ isLooping, ...props }: PlayerButtonProps & { isLooping: boolean }) => {
  const { t } = useTranslation('media_player');

  return (
    <PlayerButton
      {...props}
      {...useSizes()}
      aria-pressed={isLooping}
      hint={t(
        isLooping ? 'controls.loop_button.a11y_hint.loop_enabled' : 'controls.loop_button.a11y_hint.loop_disabled',
      )}
      Icon={isLooping ? RepeatActiveV2 : RepeatV2}
      label={t(isLooping ? 'controls.loop_button.a11y_label.enable' : 'controls.loop_button.a11y_label.disable')}
      testID="loop-button"
      width={40}
    />
  );
};

export const ShareButton = ({
  shareButtonDisabled,
  ...props
}: PlayerButtonProps & { shareButtonDisabled: boolean }) => {
  const { t } = useTranslation('media_player');

  return (
    <PlayerButton
      {...props}
      {...useSizes()}
      aria-busy={shareButtonDisabled}
      hint={t('controls.share_button.a11y_hint')}
      Icon={device.os === 'ios' ? AppleShare : AndroidShare}
      label={t('controls.share_button.a11y_label')}
      testID="share-button"
      width={52}
    />
  );
};
