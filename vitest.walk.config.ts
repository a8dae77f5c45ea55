import { defineConfig } from 'vitest/config';
import base from './vitest.config.ts';

/** For `npm run walk`. The game's own log is hidden, because the program prints its results. */
export default defineConfig({
  ...base,
  test: {
    ...base.test,
    include: ['balance/walk/walk.ts'],
    testTimeout: 3_600_000,
    silent: true,
    reporters: ['dot'],
  },
});
