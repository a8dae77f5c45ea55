/*
 * Builds two reward slots and fills them from a reward list. RewardPlace holds the parts of one
 * slot, so showRewards can find the component on a slot's root node and needn't search for
 * children by name.
 */
import type { Reward } from '../economy/reward';
import { getCount, getIcon, isFragment } from '../economy/reward_look';
import { use } from '../engine/build';
import { Component } from '../engine/component';
import { type Label, row, type Sprite, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { plainText, type TextProps } from '../ui/kit';

/** A reward in one line: icon and amount. */
export class RewardPlace extends Component {
  icon!: Sprite;
  fragment!: Node;
  words!: Label;

  show(icon: string, words: string, isPiece = false): void {
    sGNode.setSprite(this.icon, icon, this);
    this.fragment.active = isPiece;
    this.words.text = words;
  }

  /**
   * Uses the same object that show() passes to setSprite as owner; the two must stay the same for
   * this to match.
   */
  override onDisable(): void {
    sGNode.targetOff(this);
  }
}

/** Two slots, because a floor gives two rewards. */
export const rewardPlaces = (style: TextProps = {}): Node[] =>
  ['reward1', 'reward2'].map((name) => {
    // A child of the icon, so its offset puts it at the icon's upper left. It stays hidden until
    // show() gets a fragment.
    const fragment = sprite('fragment', 'ui/fragment', { x: -22, y: 20, w: 28, h: 28, active: false });
    const icon = sprite('icon', '', { w: 60, h: 60 }, fragment);
    const words = plainText('label_number', '', { size: 27, ...style });
    const view = use(RewardPlace, { icon, fragment: fragment.node, words });
    return row(name, { h: 64, spacingX: 4, resize: 'container' }, view, icon, words).node;
  });

/** Shows the rewards and hides unused slots. */
export function showRewards(places: readonly Node[], rewards: readonly Reward[]): void {
  for (const [i, place] of places.entries()) {
    // With one reward, slot 0 is shown and slot 1 is hidden. A third reward would be dropped,
    // because the loop runs over the slots.
    place.active = i < rewards.length;
    if (!place.active) continue;
    const { type, id, count } = rewards[i];
    place.getComponent(RewardPlace)!.show(getIcon(type, id), getCount(type, count), isFragment(type));
  }
}
