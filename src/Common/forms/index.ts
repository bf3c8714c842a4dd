export { Checkbox } from './Checkbox';
export { FormPage } from './FormPage';
export * from './handlers';
export { TextInput } from './TextInput';
export { type Sender, useFormSubmission } from './useFormSubmission';
