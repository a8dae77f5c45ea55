import { assets } from '../engine/assets';
import { resources } from './resources';

/**
 * The game's parts: "resources" is there at once, the others are fetched when they are asked for. A bundle holds the
 * layouts in the folders of its name: src/<feature>/resources/prefabs, src/<feature>/login/prefabs, and for "game"
 * src/<feature>/prefabs.
 */
export function registerBundles(): void {
  assets.register({
    resources,
    login: async () => (await import('./login')).login,
    game: async () => (await import('./game')).game,
  });
}
