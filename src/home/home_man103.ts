/*
 * Waits for a tap on the commit button, then gives guardian 103 as an ordinary reward: a list with
 * one entry goes to `LocalReward`, and the list that comes back is shown through `VMReward`. The
 * tap closes the dialog whether or not there was something to give.
 */
import { LocalReward } from '../economy/local_reward';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { LocalHomeManPackage } from './local_home_man_package';

const guardian = 103;

/** Dialog that gives a guardian as compensation for an earlier fault in the dungeons. */
export class HomeMan103 extends Component {
  commitButton!: Button;

  override onLoad(): void {
    this.commitButton.node.on('click', this.commit, this);
  }

  override onEnable(): void {
    sGNode.updateWidgetImmediately(this.node);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private commit(): void {
    // A missing record counts as not owned, because `?.` then yields undefined. With an active
    // record the whole block is skipped, so no second guardian is given.
    if (!sGGame.localModel.getModule(LocalHomeManPackage).getHomeMan(guardian)?.active) {
      const list = new RewardList();
      list.add(eRewardType.homeMan, guardian, 1);
      const { rewardList } = sGGame.localModel.getModule(LocalReward).takeRewardList(list);
      sGViewModel.getModule(VMReward).openRewardResult(rewardList);
    }
    sGNode.destoryNode(this.node);
  }
}
