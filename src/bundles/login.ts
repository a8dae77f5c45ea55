/*
 * Collects the layouts and art of the "login" bundle.
 */
import type { BundleIndex } from '../engine/assets';
import { artIndex } from './art';
import { layoutIndex } from './layouts';

/**
 * The art index is in a folder that starts with a dot. Vite's glob skips such folders unless
 * `exhaustive` is set.
 */
export const login: BundleIndex = {
  ...layoutIndex(
    import.meta.glob(['/src/*/login/prefabs/**/*.ts', '!**/*.test.ts'], { eager: true, import: 'default' }),
    import.meta.glob(['/src/*/login/scenes/**/*.ts', '!**/*.test.ts'], { eager: true, import: 'default' }),
    import.meta.glob('/src/*/login/prefab_families.ts', { eager: true, import: 'default' }),
  ),
  ...artIndex(
    import.meta.glob('/.cache/art/login.json', { eager: true, import: 'default', exhaustive: true }),
  ),
};
