/** The local back end also serves the web app, so both have the same address. Jest has no `location`. */
export const backendOrigin =
  globalThis.location?.origin ?? process.env.EXPO_PUBLIC_BACKEND_ORIGIN ?? 'http://localhost:4000';
