/*
 * Offers the first daily gift for which `checkCollectReward` is false, then collects it through
 * `commit` and passes the result to `VMReward`.
 */
import { sDailyGiftConfig } from '../data/daily_gift_config';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { isQuiet } from '../platform/quiet_moment';
import { sGUI } from '../ui/g_ui';
import { BenefitUI } from './benefit_ui';
import { LocalBenefits } from './local_benefits';
import { GiftCollector } from './owners';
import { VMReward } from './vm_reward';

/** Opens the daily gifts automatically. */
export class VMBenefit extends GiftCollector {
  /**
   * Kept as a scene, not a flag, so a dialog lost in a scene change can't block later gifts.
   */
  private shownIn: Node | null = null;

  /** True while a gift or its reward is shown. A new scene sets it to false. */
  get isBenefitShowing(): boolean {
    return !!this.shownIn && this.shownIn === director.scene;
  }

  /** Called in every frame of the world map. */
  tryCompleteBenefit(): void {
    if (this.isBenefitShowing || !isQuiet() || sGViewModel.getModule(VMReward).currentRewardList) return;
    const gifts = sGGame.localModel.getModule(LocalBenefits);
    const gift = Object.values(sDailyGiftConfig.config).find(({ id }) => !gifts.checkCollectReward(id));
    if (!gift) return;
    // Set before the dialog opens, because this method runs again while the layout loads. `done`
    // clears it, also if no node arrives.
    this.shownIn = director.scene;
    const done = () => {
      this.shownIn = null;
    };
    sGUI.openDialogUI(
      'prefabs/ui/benefit',
      (node) => (node ? node.getComponent(BenefitUI)!.init(gift.id, done) : done()),
      this,
    );
  }

  commit(giftID: number, callback?: () => void): void {
    const { data } = sGGame.localModel.getModule(LocalBenefits).collectReward(giftID);
    const rewards = sGViewModel.getModule(VMReward);
    // `openRewardResult` drops a second list without calling its callback, so while another list
    // is showing, the callback runs here directly.
    if (data && !rewards.currentRewardList) rewards.openRewardResult(data.rewardList, callback);
    else callback?.();
  }
}
