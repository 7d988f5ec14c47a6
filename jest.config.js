const esModulePackages = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  '@native-html/.*',
  'stringify-entities',
  'character-entities-.*',
  'immer',
  'react-redux',
  '@reduxjs/.*',
  'redux-saga',
  '@redux-saga/.*',
  'typed-redux-saga',
];
const scriptFiles = '\\.[jt]sx?$';
const [transformer, options] = require('jest-expo/jest-preset').transform[scriptFiles];

module.exports = {
  preset: 'jest-expo',
  // The first run has to compile all packages, perhaps on a busy machine.
  testTimeout: 240_000,
  transform: { [scriptFiles]: [transformer, { ...options, plugins: ['./test/dynamicImport.js'] }] },
  resolver: '<rootDir>/test/resolver.js',
  testMatch: ['<rootDir>/{App,Modules}/**/*.test.tsx'],
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/browser.ts', '<rootDir>/test/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/patience.ts'],
  transformIgnorePatterns: [`node_modules/(?!(${esModulePackages.join('|')}))`],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/App/$1', '^@rewards/(.*)$': '<rootDir>/Modules/Rewards/$1' },
};
