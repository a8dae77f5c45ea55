import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // Whoever opens the whole game first loads all its modules.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // The game's log is only read where something has failed.
    silent: 'passed-only',
    include: ['{src,art,scripts,tests}/**/*.test.ts'],
    exclude: ['tests/browser/**', 'node_modules/**'],
  },
});
