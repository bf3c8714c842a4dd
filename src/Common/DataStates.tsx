import { type ErrorLike, NetworkStatus } from '@apollo/client';
import { type ReactNode, useState } from 'react';

import LoadingIndicator from '@/design/Loading';
import { SectionError } from '@/design/loaders';

import { OfflineErrorView, useIsDisconnected } from './offline';

type Face = 'placeholder' | 'error' | 'offline' | 'content';

interface DataStatesProps {
  show: Face;
  onRetry: () => void;
  children?: ReactNode;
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

/** What `useQuery` returns, as far as it matters here. */
interface QueryAnswer {
  data?: unknown;
  error?: ErrorLike;
  loading: boolean;
  networkStatus?: NetworkStatus;
  refetch: () => Promise<unknown>;
}

/** A refetch behind what is known is no loading state, although the client says so once the cache has changed meanwhile. */
export const isAwaited = ({ data, loading, networkStatus }: Omit<QueryAnswer, 'refetch'>) =>
  loading && !(data !== undefined && networkStatus === NetworkStatus.refetch);

/** To a rule a retry is `loading`, too. */
type Rule<Answer extends QueryAnswer> = (answer: Answer & { isOffline: boolean }) => Face;

/** Data that are there stay, whatever becomes of a refetch behind them. */
const showWhatIsKnown: Rule<QueryAnswer> = ({ data, error, loading, isOffline }) => {
  if (data !== undefined) return 'content';
  if (isOffline) return 'offline';
  return error && !loading ? 'error' : 'placeholder';
};

/** Says which face a query's answer has, for `DataStates`. A screen with another rule passes its own. */
export const useDataStates = <Answer extends QueryAnswer>(answer: Answer, rule: Rule<Answer> = showWhatIsKnown) => {
  const { refetch } = answer;
  const [isRetrying, setIsRetrying] = useState(false);
  const isOffline = useIsDisconnected();

  const retry = async () => {
    setIsRetrying(true);
    // The query itself tells how it went. Pressed twice, the client still asks once.
    await refetch().catch(() => undefined);
    setIsRetrying(false);
  };

  return {
    show: rule({ ...answer, loading: isAwaited(answer) || isRetrying, isOffline }),
    onRetry: () => void retry(),
  };
};
