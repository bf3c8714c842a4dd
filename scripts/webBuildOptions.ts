/** Options for a release build of the web app that uses the local back end and contains the component gallery. */
export const webBuildOptions = {
  folder: 'dist/web',
  command: 'expo export --platform web --output-dir dist/web',
  env: {
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_PUBLIC_ENVIRONMENT: 'rehearsal',
    EXPO_PUBLIC_GALLERY: 'shown',
  },
};
