const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

module.exports = {
  preset: 'jest-expo/android',
  // Node can't load these packages as they come.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) => pattern.replace('(?!(', '(?!(@noble|')),
  // A phone service has its fake beside it; being first in this list is all it takes to be used.
  moduleFileExtensions: ['fake.ts', 'fake.tsx', 'ts', 'tsx', 'js', 'jsx', 'mjs', 'cjs', 'json', 'node'],
  // On a phone the icons come as modules that only a bundler can read.
  moduleNameMapper: {
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
  // Only what hangs takes so long, or a machine that does much else.
  testTimeout: 60000,
  setupFilesAfterEnv: ['./jest.setup.js'],
  globalSetup: './jest.zone.js',
};
