/*
 * Turns a reward list into plain display data, builds two slots, and writes the data into them.
 * placedRewards runs first, and showRewards then needs no knowledge of reward types. The slots
 * have no component of their own, so their parts are found by node name.
 */
import { eIconType } from '../economy/icon_type';
import type { RewardList } from '../economy/reward_list';
import { getCount, getIcon, isFragment } from '../economy/reward_look';
import { Label, row, Sprite, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { plainText, type TextProps } from '../ui/kit';

/** A floor gives two rewards. */
export const rewardPlaces = (style: TextProps = {}): Node[] =>
  ['reward1', 'reward2'].map(
    (name) =>
      row(
        name,
        { h: 64, spacingX: 4, resize: 'container' },
        sprite(
          'icon',
          '',
          { w: 60, h: 60 },
          sprite('fragment', 'ui/fragment', { x: -22, y: 20, w: 28, h: 28 }),
        ),
        plainText('label_number', '', { size: 27, ...style }),
      ).node,
  );

export interface PlacedReward {
  icon: string;
  words: string;
  isPiece?: boolean;
}

/**
 * `owner` is handed to setSprite for the icons. Slots beyond the end of `shown` are hidden, and
 * entries beyond the last slot are ignored.
 */
export function showRewards(places: readonly Node[], shown: readonly PlacedReward[], owner: object): void {
  for (const [i, place] of places.entries()) {
    place.active = i < shown.length;
    if (!place.active) continue;
    const { icon, words, isPiece = false } = shown[i];
    sGNode.setSprite(sGNode.findComponent(place, 'icon', Sprite), icon, owner);
    // Written even when false, so a slot that is filled again loses the old mark. The path must
    // match the names in rewardPlaces.
    sGNode.findNode(place, 'icon/fragment')!.active = isPiece;
    sGNode.findComponent(place, 'label_number', Label)!.text = words;
  }
}

export const placedRewards = (list: RewardList): PlacedReward[] =>
  list.getArray().map(({ type, id, count }) => ({
    icon: getIcon(type, id, eIconType.bigIcon),
    words: getCount(type, count),
    isPiece: isFragment(type),
  }));
