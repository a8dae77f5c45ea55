import type { BundleIndex } from '../engine/assets';
import { artIndex } from './art';
import { layoutIndex } from './layouts';

/** Layouts and art of the first screens. The layouts are downloaded with the page. */
export const resources: BundleIndex = {
  ...layoutIndex(
    import.meta.glob(['/src/*/resources/prefabs/**/*.ts', '!**/*.test.ts'], {
      eager: true,
      import: 'default',
    }),
    import.meta.glob(['/src/*/resources/scenes/**/*.ts', '!**/*.test.ts'], {
      eager: true,
      import: 'default',
    }),
    import.meta.glob('/src/*/resources/prefab_families.ts', { eager: true, import: 'default' }),
  ),
  ...artIndex(
    import.meta.glob('/.cache/art/resources.json', { eager: true, import: 'default', exhaustive: true }),
  ),
};
