/**
 * Browsers read this address from `location`. On a phone, `location` contains the address of Metro, the development
 * server, instead.
 */
export const backendOrigin = process.env.EXPO_PUBLIC_BACKEND_ORIGIN ?? 'http://localhost:4000';
