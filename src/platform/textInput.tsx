import type { Ref } from 'react';
import { TextInput as PlatformTextInput, type TextInputProps, type TextStyle } from 'react-native';

import type { LeaveField } from './contract';

/** As on phones, a field of several lines is as high as its text, unless its style says otherwise. */
const growing = { fieldSizing: 'content' } as TextStyle;

interface Props extends TextInputProps {
  value: string;
  ref?: Ref<PlatformTextInput>;
}

/** The field of react-native-web never tells the end of editing. A phone tells it together with the blur. */
export const TextInput = ({ onBlur, onEndEditing, value, style, ...props }: Props) => (
  <PlatformTextInput
    {...props}
    onBlur={(event) => {
      onBlur?.(event);
      onEndEditing?.({ ...event, nativeEvent: { ...event.nativeEvent, text: value } });
    }}
    style={[props.multiline && growing, style]}
    value={value}
  />
);

export const leaveField: LeaveField = (field) => field.current?.focus();
