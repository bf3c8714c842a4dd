import type { ReactNode } from 'react';

import LoadingIndicator from '@/design/Loading';
import { SectionError } from '@/design/loaders';

import { OfflineErrorView } from './offline';

interface DataStatesProps {
  /** Which of them shows when is the screen's own rule. */
  show: 'placeholder' | 'error' | 'offline' | 'content';
  onRetry: () => void;
  children: ReactNode;
  /** Best in the shape of the content. */
  placeholder?: ReactNode;
  error?: ReactNode;
  offline?: ReactNode;
}

/** The four faces of a screen, or a part of one, that waits for data. */
export const DataStates = ({
  show,
  onRetry,
  children,
  placeholder = <LoadingIndicator />,
  error = <SectionError onRetry={onRetry} />,
  offline = <OfflineErrorView />,
}: DataStatesProps) => ({ placeholder, error, offline, content: children })[show];
