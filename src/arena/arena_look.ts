import { sHomeManConfig } from '../data/home_man_config';
import type { Sprite } from '../engine/components';
import type { Figure } from '../engine/figure/figure';
import { sGNode } from '../ui/g_node';

/** Animation name of each division, from index 1. Players see 4 ("bojin", platinum) as diamond and 5 as platinum. */
const emblems = ['', 'qingtong', 'baiyin', 'huangjin', 'bojin', 'zuanshi', 'chuanqi'];

/** Returns the division's animation name. The figures `division` and `season` use the same names. */
export const emblemOf = (division: number): string => emblems[division] ?? '';

export function showEmblem(figure: Figure | undefined, division: number, owner: object): void {
  sGNode.setSpine(figure, 'spine/arena/division', emblemOf(division), owner);
}

/** Shows a guardian as portrait. If this version doesn't know the guardian, the old portrait stays. */
export function showPortrait(sprite: Sprite | undefined, head: number, owner: object): void {
  const guardian = sHomeManConfig.getEntry(head);
  if (guardian) sGNode.setSprite(sprite, guardian.icon, owner);
}

/** Plays the emblem's entrance once, then its normal animation. */
export function showNewEmblem(figure: Figure, division: number, owner: object): void {
  const name = emblemOf(division);
  const play = (loaded: Figure | null) => {
    loaded?.setAnimation(0, `${name}1`);
    loaded?.addAnimation(0, name, true);
  };
  sGNode.setSpine(figure, 'spine/arena/division', undefined, undefined, play, owner);
}
