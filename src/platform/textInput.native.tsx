import { Keyboard } from 'react-native';

import type { UpdateFocusAfterSubmit } from './contract';

export { TextInput } from 'react-native';

export const updateFocusAfterSubmit: UpdateFocusAfterSubmit = () => Keyboard.dismiss();
