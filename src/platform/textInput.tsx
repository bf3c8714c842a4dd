import { TextInput as PlatformTextInput, type TextInputProps, type TextStyle } from 'react-native';

/** As on phones, a field of several lines is as high as its text, unless its style says otherwise. */
const growing = { fieldSizing: 'content' } as TextStyle;

/** The field of react-native-web never tells the end of editing. A phone tells it together with the blur. */
export const TextInput = ({ onBlur, onEndEditing, value, style, ...props }: TextInputProps & { value: string }) => (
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
