/*
 * Shows a row of the turntable's table as an image with a count, and marks the prize when it is
 * won. `reset` may be called again with another row. It names this component as the target of the
 * image request, and `onDisable` uses the same target to remove what is registered for it.
 */
import type { SlotMachineRow } from '../data/slot_machine_config';
import { RewardList } from '../economy/reward_list';
import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';

/** A prize on the turntable. */
export class SlotMachineIconUI extends Component {
  spriteIcon!: Sprite;
  labelCount!: Label;
  /** Visible on the prize that was just won. */
  nodeGet!: Node;

  reset({ icon, reward }: SlotMachineRow): void {
    sGNode.setSprite(this.spriteIcon, icon, this);
    // Only the first reward in the string is counted. If there is none, the text is `x1`.
    this.labelCount.text = `x${RewardList.createFromString(reward).getReward(0)?.count ?? 1}`;
  }

  setIsGet(isGet: boolean): void {
    this.nodeGet.active = isGet;
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
