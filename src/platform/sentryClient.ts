// Exports only what the app uses, so that the bundler can remove the rest of Sentry.
export { captureException, captureMessage, init, setUser } from '@sentry/react-native';
