export { Checkbox } from './Checkbox';
export * from './handlers';
export { TextInput } from './TextInput';
