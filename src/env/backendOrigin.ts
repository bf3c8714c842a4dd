/** The local back end serves the page too, on whatever port was free. Outside a page the address comes from the build. */
export const backendOrigin =
  globalThis.location?.origin ?? process.env.EXPO_PUBLIC_BACKEND_ORIGIN ?? 'http://localhost:4000';
