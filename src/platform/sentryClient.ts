// Only what the app uses, or the browser would load the rest as well.
export { captureException, captureMessage, init, setUser } from '@sentry/react-native';
