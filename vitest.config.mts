import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

/** Everything below the screens is tested here, on the browser twins of `App/platform/`. */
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
