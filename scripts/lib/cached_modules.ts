import { createHash } from 'node:crypto';
import { readdirSync } from 'node:fs';
import type { Plugin } from 'vitest/config';

/**
 * Clears the cache of compiled test modules when a source is added, renamed or removed. Compiled modules contain the paths
 * of their imports, which may be wrong then.
 */
export function cachedModules(): Plugin {
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).sort().join();
  const key = createHash('sha1').update(sources).digest('hex');
  return {
    name: 'cached-modules',
    configureVitest({ experimental_defineCacheKeyGenerator }) {
      experimental_defineCacheKeyGenerator(({ id }) => (id.startsWith('virtual:') ? false : key));
    },
  };
}
