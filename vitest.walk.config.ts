import { defineConfig } from 'vitest/config';
import base from './vitest.config.ts';

/** `npm run walk`: the game is told of by the program that goes through it, not by its own log. */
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
