import { Component, type PropsWithChildren } from 'react';

import { logException } from '@/app/logging';
import type { Properties } from '@/platform/contract';

import { withoutQuery } from '../trackingProps';
import { MediaPlayerErrorState } from './MediaPlayerErrorState';

interface Props extends PropsWithChildren {
  handleClose: () => void;
  /** The tags of the report. `source` is the whole address of the media. */
  additionalErrorProps?: Properties & { source?: string };
}

interface State {
  hasError: boolean;
  /** The address that the player began with. It loads no other one for a new token alone. */
  triedSource: string | undefined;
  hasTriedAgain: boolean;
}

const toTags = ({ source, ...others }: Properties & { source?: string } = {}) => ({
  ...Object.fromEntries(
    Object.entries(others)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, value === null ? null : String(value)]),
  ),
  ...(source !== undefined && { source: withoutQuery(source) }),
});

/**
 * Shows a message in place of a player that failed. When the media has a newer address by then, or gets one later, the
 * player begins once more: the token of the first may have been of yesterday.
 */
export class MediaPlayerErrorBoundary extends Component<Props, State> {
  static getDerivedStateFromError = (): Partial<State> => ({ hasError: true });

  static getDerivedStateFromProps({ additionalErrorProps }: Props, state: State): Partial<State> | null {
    const source = additionalErrorProps?.source;
    if (!state.hasError || state.hasTriedAgain || source === state.triedSource) return null;
    return { hasError: false, hasTriedAgain: true };
  }

  override state: State = {
    hasError: false,
    triedSource: this.props.additionalErrorProps?.source,
    hasTriedAgain: false,
  };

  override componentDidCatch(error: unknown) {
    logException(error, { tags: toTags(this.props.additionalErrorProps) });
  }

  override render() {
    const { handleClose, children } = this.props;
    return this.state.hasError ? <MediaPlayerErrorState handleClose={handleClose} /> : children;
  }
}
