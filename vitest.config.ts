import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['{src,art,scripts,tests}/**/*.test.ts'],
    exclude: ['tests/browser/**', 'node_modules/**'],
  },
});
