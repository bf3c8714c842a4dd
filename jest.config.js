/** Rules, formats, races, requests: in Node, with the browser form of everything. */
const logic = {
  displayName: 'logic',
  preset: 'jest-expo/node',
  testMatch: ['<rootDir>/{src,backend}/**/*.test.ts'],
  // The preset has this too, but after a rule that catches it first.
  moduleNameMapper: { '^react-native$': 'react-native-web' },
  globalSetup: '<rootDir>/backend/jest/setup.ts',
  globalTeardown: '<rootDir>/backend/jest/teardown.ts',
};

/** Components, for what a journey cannot show. */
const drawing = {
  displayName: 'drawing',
  preset: 'jest-expo',
  testMatch: ['<rootDir>/src/**/*.test.tsx'],
  resolver: '<rootDir>/scripts/jestResolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
};

// The first test of a fresh clone waits until all packages are transformed.
module.exports = { projects: [logic, drawing], testTimeout: 60_000 };
