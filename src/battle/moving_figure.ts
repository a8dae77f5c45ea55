import { use } from '../engine/build';
import { figure } from '../engine/components';
import { director } from '../engine/director';
import type { Figure } from '../engine/figure/figure';
import { SpinePlayer } from '../ui/widgets/spine_player';

/** The last part of a path. The layout of a bullet or an effect has the same name as its figure: "battle_stone_fire". */
export const nameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);

/** A figure that plays one animation. Null when the battle is computed without a screen. */
export function moving(path: string, animation: string): Figure | null {
  if (!director.isWatched) return null;
  const player = use(SpinePlayer);
  player.init(path, [animation], 1, null, true);
  return figure('spine', {}, player);
}
