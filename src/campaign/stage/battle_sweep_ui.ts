/*
 * Shows the name and the base points of the last passed stage, and passes the chosen number of
 * sweeps to `VMBattle`. The texts are set each time the dialog is enabled, but the click handlers
 * once, on loading. In this class, only the cancel button closes the dialog.
 */
import { VMBattle } from '../../battle/vm_battle';
import { sAudioConfig } from '../../data/audio_config';
import { getCount } from '../../economy/reward_look';
import { eRewardType } from '../../economy/reward_type';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import { sGGame } from '../../framework/g_game';
import { sGNumber } from '../../framework/g_number';
import { sGViewModel } from '../../framework/g_view_model';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { LocalStage } from '../local_stage';

/** Dialog that sweeps the last passed stage once or five times. */
export class BattleSweepUI extends Component {
  cancelButton!: Button;
  confirmButton!: Button;
  confirm5TimesButton!: Button;
  stageLabel!: Label;
  cardUpgradePointLabel!: Label;
  buildingUpgradePointLabel!: Label;

  override onLoad(): void {
    // `sweep` takes a function first. The dialog passes an empty one, as it has nothing to add.
    const sweep = (times: number) => sGViewModel.getModule(VMBattle).sweep(() => {}, times);
    this.cancelButton.node.on('click', () => sGNode.destoryNode(this.node), this);
    this.confirmButton.node.on('click', () => sweep(1), this);
    this.confirm5TimesButton.node.on('click', () => sweep(5), this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    const { name, baseCardUpgradePoint, baseBuildingUpgradePointOverTime } =
      sGGame.localModel.getModule(LocalStage).currentPassStageEntry;
    this.stageLabel.text = name;
    // Both amounts come straight from the stage and aren't multiplied for the button with five
    // sweeps.
    this.cardUpgradePointLabel.text = `x${sGNumber.toHuman(baseCardUpgradePoint)}`;
    // This amount is one over time, not a plain number of points, so `getCount` makes the text for
    // that type.
    this.buildingUpgradePointLabel.text = getCount(
      eRewardType.buildingUpgradePointOverTime,
      baseBuildingUpgradePointOverTime,
    );
  }
}
