/** A phone's own `location` names the bundler, not the back end. */
export const backendOrigin = process.env.EXPO_PUBLIC_BACKEND_ORIGIN ?? 'http://localhost:4000';
