import type { ReactNode } from 'react';

import { DataStates, useDataStates } from '@/Common/DataStates';

import { ServicesAlert } from './ServicesAlert';

interface Props {
  isKnown: boolean;
  answer: { loading: boolean; refetch: () => Promise<unknown> };
  /** Without one the alert shows, which says whom to call. */
  offline?: ReactNode;
  children?: ReactNode;
}

/** Shows what is known, whatever becomes of a request behind it. */
export const WhenKnown = ({ isKnown, answer, offline, children }: Props) => {
  const states = useDataStates(answer, ({ loading, isOffline }) => {
    if (isKnown) return 'content';
    if (isOffline) return 'offline';
    return loading ? 'placeholder' : 'error';
  });
  const alert = <ServicesAlert onRetry={states.onRetry} />;

  return (
    <DataStates {...states} error={alert} offline={offline ?? alert}>
      {children}
    </DataStates>
  );
};
