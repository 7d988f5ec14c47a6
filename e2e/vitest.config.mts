import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: {
    alias: {
      '@rewards': resolve(import.meta.dirname, '../Modules/Rewards'),
      '@': resolve(import.meta.dirname, '../App'),
    },
  },
  test: {
    root: import.meta.dirname,
    include: ['*.journey.ts'],
    globalSetup: ['build.ts'],
    testTimeout: 240_000,
    hookTimeout: 240_000,
    expect: { poll: { timeout: 60_000 } },
    maxWorkers: 4,
  },
});
