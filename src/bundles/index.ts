import { assets } from '../engine/assets';
import { resources } from './resources';

/**
 * Registers the bundles. "resources" is downloaded with the page, the others when the game loads them.
 * Their layouts are in src/<feature>/resources/prefabs, src/<feature>/login/prefabs, and for "game" in
 * src/<feature>/prefabs.
 */
export function registerBundles(): void {
  assets.register({
    resources,
    login: async () => (await import('./login')).login,
    game: async () => (await import('./game')).game,
  });
}
