import { node, use } from '../engine/build';
import { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { SpinePlayer } from '../ui/widgets/spine_player';

/** "battle_stone_fire" for "prefabs/particle/battle_stone_fire": layouts and their figures share their names. */
export const nameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);

/** A figure below a node of its own, which plays one animation. */
export function moving(path: string, animation: string): Node {
  const player = use(SpinePlayer);
  player.init(path, [animation], 1, null, true);
  return node('spine', {}, use(Figure), player);
}
