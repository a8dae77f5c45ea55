import { node, use } from '../../engine/build';
import { director } from '../../engine/director';
import { Figure } from '../../engine/figure/figure';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';
import { SpinePlayer } from '../../ui/widgets/spine_player';
import { SoldierFeel } from './soldier_feel';

/** The node at the soldier's drawn position, which may differ from his real one. */
const shownPlace = (soldier: Node): Node => soldier.getComponent(SoldierFeel)?.look ?? soldier;

/** Adds a figure to a soldier and repeats its last animation. Null in a battle without a screen. */
export function lastingEffect(parent: Node, path: string, animations: string[]): Node | null {
  if (!director.isWatched) return null;
  const figure = use(Figure);
  const shown = node('effect', {}, figure);
  shownPlace(parent).addChild(shown);
  sGNode.setSpine(figure, path, undefined, undefined, (loaded) => {
    animations.forEach((name, i) => {
      loaded?.addAnimation(0, name, i === animations.length - 1);
    });
  });
  return shown;
}

/** Adds a figure to a soldier and removes it after its animations. Null in a battle without a screen. */
export function passingEffect(
  parent: Node,
  path: string,
  animations: string[],
  gone: () => void,
): Node | null {
  if (!director.isWatched) return null;
  const player = use(SpinePlayer);
  const shown = node('effect', {}, use(Figure), player);
  player.init(path, animations, 1, () => {
    gone();
    shown.destroy();
  });
  shownPlace(parent).addChild(shown);
  player.play();
  return shown;
}
