import { Component, type PropsWithChildren } from 'react';

import { logException } from '@/app/logging';
import type { Properties } from '@/platform/contract';

import { withoutQuery } from '../trackingProps';
import { MediaPlayerErrorState } from './MediaPlayerErrorState';

/** What a report says of the player. `source` is the whole address of the media. */
type ErrorProps = Properties & { source?: string };

interface Props extends PropsWithChildren {
  handleClose: () => void;
  additionalErrorProps?: ErrorProps;
}

const toTags = ({ source, ...others }: ErrorProps = {}) => ({
  ...Object.fromEntries(
    Object.entries(others)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, value === null ? null : String(value)]),
  ),
  ...(source !== undefined && { source: withoutQuery(source) }),
});

/** Shows a message in place of a player that failed. */
export class MediaPlayerErrorBoundary extends Component<Props, { hasError: boolean }> {
  static getDerivedStateFromError = () => ({ hasError: true });

  override state = { hasError: false };

  override componentDidCatch(error: unknown) {
    logException(error, { tags: toTags(this.props.additionalErrorProps) });
  }

  override render() {
    const { handleClose, children } = this.props;
    return this.state.hasError ? <MediaPlayerErrorState handleClose={handleClose} /> : children;
  }
}
