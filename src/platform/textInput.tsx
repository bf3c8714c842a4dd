import { TextInput as PlatformTextInput, type TextInputProps } from 'react-native';

/** The toolkit's field never tells the end of editing in a browser. A phone tells it together with the blur. */
export const TextInput = ({ onBlur, onEndEditing, value, ...props }: TextInputProps & { value: string }) => (
  <PlatformTextInput
    {...props}
    onBlur={(event) => {
      onBlur?.(event);
      onEndEditing?.({ ...event, nativeEvent: { ...event.nativeEvent, text: value } });
    }}
    value={value}
  />
);
