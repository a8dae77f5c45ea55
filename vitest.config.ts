import { defineConfig } from 'vitest/config';
import { cachedModules } from './scripts/lib/cached_modules.ts';
import { protoMessages } from './scripts/lib/proto_messages.ts';

export default defineConfig({
  plugins: [protoMessages(), cachedModules()],
  test: {
    // Whoever opens the whole game first loads all its modules; a busy machine takes its time.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    // The game's log is only read where something has failed.
    silent: 'passed-only',
    include: ['{src,art,scripts,tests}/**/*.test.ts'],
    exclude: ['tests/browser/**', 'node_modules/**'],
    // Compiled modules are kept on the disk: most of a short test's time would be compiling.
    experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/vitest' },
  },
});
