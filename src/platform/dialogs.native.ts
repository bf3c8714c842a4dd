import { Alert } from 'react-native';

import type { Dialogs } from './contract';

export const dialogs: Dialogs = {
  alert: (title, message, buttons) => Alert.alert(title, message, [...buttons]),
};
