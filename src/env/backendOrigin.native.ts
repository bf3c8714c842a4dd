/** On a phone, `location` is the address of Metro, the development server, so it can't be used here. */
export const backendOrigin = process.env.EXPO_PUBLIC_BACKEND_ORIGIN ?? 'http://localhost:4000';
