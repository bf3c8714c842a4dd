import { useSyncExternalStore } from 'react';

import { i18n } from '@/localisation';
import type { NetworkState } from '@/platform/contract';
import { dialogs } from '@/platform/dialogs';
import { network } from '@/platform/network';

export const isConnectionExpensive = ({ type, details }: NetworkState) =>
  type === 'cellular' || type === 'bluetooth' || details?.isConnectionExpensive === true;

/** Wraps a press handler, so that the user must first confirm a download with mobile data. */
export const withDataWarningConfirmation = (onPress: () => void) => () =>
  dialogs.alert(i18n.t('shared:download_using_data_alert.title'), i18n.t('shared:download_using_data_alert.body'), [
    { text: i18n.t('shared:download_using_data_alert.cancel_button.label'), style: 'cancel' },
    { text: i18n.t('shared:download_using_data_alert.continue_button.label'), onPress },
  ]);

/**
 * Returns a function that wraps press handlers. With a metered connection, such as mobile data, the user must confirm
 * the download before the handler runs.
 */
export const useWithDataWarningConfirmation = () => {
  const isExpensive = isConnectionExpensive(useSyncExternalStore(network.onChange, network.current));
  return isExpensive ? withDataWarningConfirmation : (onPress: () => void) => onPress;
};
