import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

/** Unit tests: everything but screens and components, with the browser versions of `App/platform/`. */
export default defineConfig({
  resolve: {
    alias: {
      '@rewards': resolve(import.meta.dirname, 'Modules/Rewards'),
      '@': resolve(import.meta.dirname, 'App'),
      'react-native': 'react-native-web',
    },
    extensions: ['.web.ts', '.web.tsx', '.mts', '.ts', '.tsx', '.js', '.json'],
  },
  define: { __DEV__: 'true' },
  test: {
    testTimeout: 240_000,
    include: ['{App,Modules,dev}/**/*.test.ts'],
    setupFiles: ['test/browser.ts'],
    server: { deps: { inline: [/react-native-web/, /@react-native-async-storage/] } },
  },
});
