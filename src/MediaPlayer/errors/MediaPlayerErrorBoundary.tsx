import { Component, type PropsWithChildren, useEffect, useEffectEvent } from 'react';

import { logException } from '@/app/logging';
import type { Properties } from '@/platform/contract';

import { MediaPlayerLoadingView } from '../chrome/loadingViews';
import { withoutQuery } from '../trackingProps';
import { MediaPlayerErrorState } from './MediaPlayerErrorState';

/** What a report says of the player. `source` is the whole address of the media. */
type ErrorProps = Properties & { source?: string };

interface Props extends PropsWithChildren {
  handleClose: () => void;
  additionalErrorProps?: ErrorProps;
  /** A newer address may be on its way. */
  isRefreshing?: boolean;
}

interface State {
  failure: { error: unknown } | undefined;
  /** The address that the player began with. It loads no other one for a new token alone. */
  triedSource: string | undefined;
  hasTriedAgain: boolean;
}

const toTags = ({ source, ...others }: ErrorProps = {}) => ({
  ...Object.fromEntries(
    Object.entries(others)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, value === null ? null : String(value)]),
  ),
  ...(source !== undefined && { source: withoutQuery(source) }),
});

interface FinalFailureProps extends Pick<Props, 'handleClose' | 'additionalErrorProps'> {
  error: unknown;
}

const FinalFailure = ({ error, handleClose, additionalErrorProps }: FinalFailureProps) => {
  const report = useEffectEvent(() => logException(error, { tags: toTags(additionalErrorProps) }));
  useEffect(() => report(), []);
  return <MediaPlayerErrorState handleClose={handleClose} />;
};

/**
 * Shows a message in place of a player that failed. When the media has a newer address by then, or gets one later, the
 * player begins once more: the token of the first may have been of yesterday.
 */
export class MediaPlayerErrorBoundary extends Component<Props, State> {
  static getDerivedStateFromError = (error: unknown): Partial<State> => ({ failure: { error } });

  static getDerivedStateFromProps({ additionalErrorProps }: Props, state: State): Partial<State> | null {
    const source = additionalErrorProps?.source;
    if (!state.failure || state.hasTriedAgain || source === state.triedSource) return null;
    return { failure: undefined, hasTriedAgain: true };
  }

  override state: State = {
    failure: undefined,
    triedSource: this.props.additionalErrorProps?.source,
    hasTriedAgain: false,
  };

  override render() {
    const { handleClose, additionalErrorProps, isRefreshing, children } = this.props;
    const { failure, hasTriedAgain } = this.state;
    if (!failure) return children;
    if (isRefreshing && !hasTriedAgain) return <MediaPlayerLoadingView onRequestClose={handleClose} />;
    return <FinalFailure additionalErrorProps={additionalErrorProps} error={failure.error} handleClose={handleClose} />;
  }
}
