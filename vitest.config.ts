import { defineConfig } from 'vitest/config';
import { cachedModules } from './scripts/lib/cached_modules.ts';
import { protoMessages } from './scripts/lib/proto_messages.ts';

export default defineConfig({
  plugins: [protoMessages(), cachedModules()],
  test: {
    // Long, because the first test that starts the whole game must load all its modules.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    // Shows the game's log only for failed tests.
    silent: 'passed-only',
    include: ['{src,art,scripts,tests}/**/*.test.ts'],
    exclude: ['tests/browser/**', 'node_modules/**'],
    // Fails tests in which a view looks for a node that its layout doesn't have.
    setupFiles: ['tests/support/missing_nodes.ts'],
    // Caches compiled modules on the disk, because compiling takes most of a short test's time.
    experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/vitest' },
  },
});
