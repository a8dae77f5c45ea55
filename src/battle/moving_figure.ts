import { use } from '../engine/build';
import { figure } from '../engine/components';
import { director } from '../engine/director';
import type { Figure } from '../engine/figure/figure';
import { SpinePlayer } from '../ui/widgets/spine_player';

/** "battle_stone_fire" for "prefabs/particle/battle_stone_fire": layouts and their figures share their names. */
export const nameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);

/** A figure that plays one animation; nothing when nobody looks. */
export function moving(path: string, animation: string): Figure | null {
  if (!director.isWatched) return null;
  const player = use(SpinePlayer);
  player.init(path, [animation], 1, null, true);
  return figure('spine', {}, player);
}
