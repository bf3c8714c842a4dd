import { Keyboard } from 'react-native';

import type { HideKeyboardAfterSubmit } from './contract';

export { TextInput } from 'react-native';

export const hideKeyboardAfterSubmit: HideKeyboardAfterSubmit = () => Keyboard.dismiss();
