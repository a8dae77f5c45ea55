import { sHomeManConfig } from '../data/home_man_config';
import type { Sprite } from '../engine/components';
import type { Figure } from '../engine/figure/figure';
import { sGNode } from '../ui/g_node';

/** By division. The fourth is called diamond and the fifth platinum, whatever their emblems are named. */
const emblems = ['', 'qingtong', 'baiyin', 'huangjin', 'bojin', 'zuanshi', 'chuanqi'];

/** The animation of a division, in both figures of the arena. */
export const emblemOf = (division: number): string => emblems[division] ?? '';

export function showEmblem(figure: Figure | undefined, division: number, owner: object): void {
  sGNode.setSpine(figure, 'spine/arena/division', emblemOf(division), owner);
}

/** Shows the guardian that stands for somebody. The last picture stays for one whom this version does not know. */
export function showPortrait(sprite: Sprite | undefined, head: number, owner: object): void {
  const guardian = sHomeManConfig.getEntry(head);
  if (guardian) sGNode.setSprite(sprite, guardian.icon, owner);
}

/** The emblem comes down with a blow before it floats. */
export function showNewEmblem(figure: Figure, division: number, owner: object): void {
  const name = emblemOf(division);
  const play = (loaded: Figure | null) => {
    loaded?.setAnimation(0, `${name}1`);
    loaded?.addAnimation(0, name, true);
  };
  sGNode.setSpine(figure, 'spine/arena/division', undefined, undefined, play, owner);
}
