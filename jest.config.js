const esm = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  '@native-html/.*',
  'immer',
  'react-redux',
  '@reduxjs/.*',
  'redux-saga',
  '@redux-saga/.*',
  'typed-redux-saga',
];
module.exports = {
  preset: 'jest-expo',
  resolver: '<rootDir>/test/resolver.js',
  testMatch: ['<rootDir>/{App,Modules}/**/*.test.tsx'],
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/browser.ts', '<rootDir>/test/setup.ts'],
  transformIgnorePatterns: [`node_modules/(?!(${esm.join('|')}))`],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/App/$1', '^@rewards/(.*)$': '<rootDir>/Modules/Rewards/$1' },
};
