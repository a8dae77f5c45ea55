import { createHash } from 'node:crypto';
import { readdirSync } from 'node:fs';
import type { Plugin } from 'vitest/config';

/**
 * A compiled module knows the paths of what it imports. So when a source is added, renamed or removed, all that was kept
 * of the tests' modules is compiled anew.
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
