import type { OwnedCard } from '../army/owners';
import { GameDefine } from '../data/game_define';
import { SpriteFrame } from '../engine/assets';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { sGRes } from '../ui/g_res';

/** Names of the age badges. The first is for cards without an age, the second for the first two ages. */
export const cardAgeTags = ['age99', 'age1', 'age2', 'age3', 'age4', 'age5', 'age6', 'age7'];

/** Shows the large picture. While it loads, shows the small one if that is loaded, as it often is after a list. */
export function showSharpPicture(
  sprite: Sprite,
  { icon, bigIcon }: Pick<OwnedCard, 'icon' | 'bigIcon'>,
  owner: object,
): void {
  const showsSmall = sprite.frame !== bigIcon && !!sGRes.getRes(icon, SpriteFrame);
  if (showsSmall) sGNode.setSprite(sprite, icon, owner);
  sGNode.setSprite(sprite, bigIcon, owner);
  if (showsSmall) sprite.node.active = true;
}

/** Shows the frame for a quality from 3 to 5: one of the children "quality1" to "quality3". */
export function showCardQuality(root: Node | null | undefined, quality: number): void {
  for (const child of root?.children ?? []) child.active = child.name === `quality${quality - 2}`;
}

/** Shows the badge of the age that unlocks a card. The first two ages have the same badge. */
export function showCardAge(root: Node | null | undefined, unlockAge: number): void {
  const index = unlockAge === 100 ? 0 : unlockAge < 3 ? 1 : unlockAge - 1;
  for (const child of root?.children ?? []) child.active = child.name === cardAgeTags[index];
}

export function showCardType(root: Node | null | undefined, type: string): void {
  for (const child of root?.children ?? []) {
    child.active = GameDefine.uiTypeNodeNameDic[child.name] === type;
  }
}

export function showCardStars(root: Node | null | undefined, level: number): void {
  root?.children.forEach((place, i) => {
    const star = place.getChildByName('star');
    if (star) star.active = i < level;
  });
}
