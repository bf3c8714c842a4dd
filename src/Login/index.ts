export * from './handlers';
export { LoginScreen } from './LoginScreen';
