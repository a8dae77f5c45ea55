/*
 * Collects the layouts and art of the "game" bundle, and imports one module only for its side
 * effects.
 */
import '../shell/game_init';
import type { BundleIndex } from '../engine/assets';
import { artIndex } from './art';
import { layoutIndex } from './layouts';

/**
 * The two spreads have no key in common, so their order doesn't matter.
 */
export const game: BundleIndex = {
  ...layoutIndex(
    import.meta.glob(['/src/*/prefabs/**/*.ts', '!**/*.test.ts'], { eager: true, import: 'default' }),
    import.meta.glob(['/src/*/scenes/**/*.ts', '!**/*.test.ts'], { eager: true, import: 'default' }),
    import.meta.glob('/src/*/prefab_families.ts', { eager: true, import: 'default' }),
  ),
  ...artIndex(
    import.meta.glob('/.cache/art/game.json', { eager: true, import: 'default', exhaustive: true }),
  ),
};
