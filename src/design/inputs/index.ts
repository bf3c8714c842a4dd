export * from './KeyboardAvoidingView';
export * from './passwordRules';
export { matchError, PasswordValidator, ValidatorMatch } from './PasswordValidator';
export { RequiredTextInput } from './RequiredTextInput';
export { ValidatedTextInput, type ValidatedTextInputProps } from './ValidatedTextInput';
export { isEmail, isRequired, isValidEmail, type Validator } from './validators';
export { VisibilityToggle } from './VisibilityToggle';
