/*
 * Fills a reward cell from the data held by the `FastScrollViewCell` on the same node. It keeps no
 * copy of that data and reads it again at each refresh, so a change has to be written to the data
 * before `collected` is called.
 */
import { swell } from '../battle/result/swell';
import type { Reward } from '../economy/reward';
import { getCount, getIcon, getQuality, isFragment } from '../economy/reward_look';
import { Component } from '../engine/component';
import type { Label } from '../engine/components';
import type { Node } from '../engine/node';
import type { RewardCell } from '../ui/kit';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';

/** Data of a cell in the reward list. */
export interface ShownReward {
  reward: Reward;
  isCollected: boolean;
}

/** A reward in the dialog of uncollected rewards. */
export class FloorRewardIconUI extends Component {
  picture!: RewardCell;
  numberLabel!: Label;
  collectedNode!: Node;

  override onEnable(): void {
    this.refresh();
  }

  /** Updates the cell after the reward was collected. */
  collected(isDoubled: boolean): void {
    this.refresh();
    if (isDoubled) swell(this.numberLabel.node);
  }

  private refresh(): void {
    // Needs a `FastScrollViewCell` on this node, with its data set before this component is
    // enabled.
    const { reward, isCollected }: ShownReward = this.getComponent(FastScrollViewCell)!.data;
    const { type, id, count } = reward;
    // The picture takes the quality one lower than `getQuality` gives it: 3 is passed as 2.
    this.picture.show({
      icon: getIcon(type, id),
      quality: getQuality(type, id) - 1,
      fragment: isFragment(type),
    });
    this.numberLabel.text = getCount(type, count);
    this.collectedNode.active = isCollected;
  }
}
