import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { DataStates, useDataStates } from '@/Common/DataStates';
import { OfflineErrorView } from '@/Common/offline';
import { MOBILE_PADDING } from '@/design/ContentContainer';

import { ServicesAlert } from './ServicesAlert';

interface Props {
  isKnown: boolean;
  answer: { loading: boolean; refetch: () => Promise<unknown> };
  /** Has the screen to itself. */
  fillsScreen?: boolean;
  children?: ReactNode;
}

/** Shows what is known, whatever becomes of a request behind it. */
export const WhenKnown = ({ isKnown, answer, fillsScreen = false, children }: Props) => {
  const states = useDataStates(answer, ({ loading, isOffline }) => {
    if (isKnown) return 'content';
    if (isOffline) return 'offline';
    return loading ? 'placeholder' : 'error';
  });
  const alert = <ServicesAlert onRetry={states.onRetry} />;

  return (
    <DataStates
      {...states}
      error={fillsScreen ? <ScrollView contentContainerStyle={styles.page}>{alert}</ScrollView> : alert}
      // The alert says whom to call.
      offline={fillsScreen ? <OfflineErrorView /> : alert}
    >
      {children}
    </DataStates>
  );
};

const styles = StyleSheet.create({ page: { padding: MOBILE_PADDING } });
