/** The app as it ships, but for the local back end and the gallery. */
export const webBuild = {
  folder: 'dist/web',
  command: 'expo export --platform web --output-dir dist/web',
  env: {
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_PUBLIC_ENVIRONMENT: 'rehearsal',
    EXPO_PUBLIC_GALLERY: 'shown',
    EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
    EXPO_UNSTABLE_TREE_SHAKING: '1',
    // All modules pass through one process, which otherwise spends a fifth of its time on collecting garbage.
    NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --max-semi-space-size=64`,
  },
};
