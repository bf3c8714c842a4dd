const { transformIgnorePatterns } = require('jest-expo/jest-preset');

// What lies in these folders is ready for Node, and transforming it takes long.
const shared = {
  transformIgnorePatterns: [
    ...transformIgnorePatterns,
    '/node_modules/.*/(lib/commonjs|dist/cjs)/.*[.]js$',
    '/node_modules/react-native/Libraries/Renderer/implementations/',
  ],
};

/** With React's compiler, as Metro makes what ships. Packages go without it. */
const compile = (platform) => ({
  '^(?!.*node_modules).*[.]tsx?$': [
    'babel-jest',
    { caller: { name: 'metro', bundler: 'jest', platform, supportsReactCompiler: true } },
  ],
});

/** Rules, formats, races, requests: in Node, with the browser form of everything. */
const logic = {
  ...shared,
  displayName: 'logic',
  preset: 'jest-expo/node',
  transform: compile('web'),
  testMatch: ['<rootDir>/{src,backend}/**/*.test.ts'],
  moduleNameMapper: {
    // The preset has this too, but after a rule that catches it first.
    '^react-native$': 'react-native-web',
    // Otherwise each test would load most of it twice.
    '^react-native-web/dist/(?!cjs/)(.*)': 'react-native-web/dist/cjs/$1',
  },
  globalSetup: '<rootDir>/backend/jest/setup.ts',
  globalTeardown: '<rootDir>/backend/jest/teardown.ts',
};

/** Components, for what a journey cannot show. */
const drawing = {
  ...shared,
  displayName: 'drawing',
  preset: 'jest-expo',
  transform: compile('ios'),
  testMatch: ['<rootDir>/src/**/*.test.tsx'],
  resolver: '<rootDir>/scripts/jestResolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
};

// The first test of a fresh clone waits until all packages are transformed.
module.exports = { projects: [logic, drawing], testTimeout: 60_000 };
