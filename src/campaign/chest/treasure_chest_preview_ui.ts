/*
 * Fills the labels of a chest dialog. Whoever opens the dialog calls init with the ID of the stage
 * once the node exists.
 */
import { sStageConfig } from '../../data/stage_config';
import { getCount } from '../../economy/reward_look';
import { eRewardType } from '../../economy/reward_type';
import { Component } from '../../engine/component';
import type { Label } from '../../engine/components/label';
import { sGGame } from '../../framework/g_game';
import { i18n } from '../../ui/i18n';
import { LocalStage } from '../local_stage';

/** Shows the contents of a stage's chest. */
export class TreasureChestPreviewUI extends Component {
  stageLabel!: Label;
  /** Number of diamonds. */
  countLabel!: Label;

  init(stageID: number): void {
    const name = sStageConfig.getEntry(stageID)?.name ?? '';
    this.stageLabel.text = i18n.t('ui.labelTreasureChestPreviewTips3') + name;
    // The list is requested without the stage: the ID only affects the title.
    const rewards = sGGame.localModel.getModule(LocalStage).getTreasureChestRewardList();
    const diamonds = rewards.findReward(eRewardType.pullCardPoint);
    // If the list has no diamonds, the label shows the count for 0.
    this.countLabel.text = getCount(eRewardType.pullCardPoint, diamonds?.count ?? 0);
  }
}
