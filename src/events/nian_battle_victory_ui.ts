import { RewardVictoryUI } from '../battle/result/reward_victory_ui';
import type { RewardList } from '../economy/reward_list';
import type { Label, Sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { fuTotal, LocalNian } from './local_nian';
import { sLocalNianEvent } from './local_nian_event';

/** The result of a battle against the beast: damage, rewards and a sign of luck. */
export class NianBattleVictoryUI extends RewardVictoryUI {
  damageLabel!: Label;
  /** Only the new sign is visible. When the player has all five, `fuRoot` is hidden. */
  fuSprites!: Sprite[];
  fuRoot!: Node;
  protected readonly doubledEvent = sLocalNianEvent.collectDoubleReward;

  private get nian(): LocalNian {
    return sGGame.localModel.getModule(LocalNian);
  }

  override onEnable(): void {
    super.onEnable();
    const count = this.nian.getFuCount();
    this.fuRoot.active = count < fuTotal;
    for (const [i, { node }] of this.fuSprites.entries()) node.active = i === count - 1;
    this.damageLabel.text = sGNumber.toHuman(this.nian.damageTotal);
  }

  protected getOffer() {
    return 'collectDoubleNianReward' as const;
  }

  protected getRewardList(): RewardList {
    return this.nian.getRewardList();
  }

  protected payDouble(): void {
    this.nian.collectDoubleReward();
  }
}
