import { Keyboard } from 'react-native';

import type { LeaveField } from './contract';

export { TextInput } from 'react-native';

export const leaveField: LeaveField = () => Keyboard.dismiss();
