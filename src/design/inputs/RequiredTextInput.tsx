import { memo } from 'react';

import { ValidatedTextInput, type ValidatedTextInputProps } from './ValidatedTextInput';
import { isRequired } from './validators';

interface Props extends ValidatedTextInputProps {
  requiredMessage?: string;
}

export const RequiredTextInput = memo(function RequiredTextInput({
  requiredMessage,
  validators = [],
  ...props
}: Props) {
  return <ValidatedTextInput {...props} validators={[isRequired({ message: requiredMessage }), ...validators]} />;
});
