import { LocalStage } from '../../campaign/local_stage';
import { sConstConfig } from '../../data/const_config';
import type { Button } from '../../engine/components/button';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { BattleResultUI, eBattleDefeatGotoType } from '../battle_result_ui';
import { LocalBattle } from '../local_battle';

/** The defeat dialog, with a button to try again and buttons to pages with upgrades. */
export class BattleDefeatUI extends BattleResultUI {
  closeButton!: Button;
  retryButton!: Button;
  upgradeBuildingButton!: Button;
  pullCardButton!: Button;
  upgradeCardButton!: Button;
  /** Parent of the buttons to upgrades. Hidden for beginners, who can't open those pages yet. */
  adviseRoot!: Node;

  override onLoad(): void {
    const { invalid, retry, upgradeBuilding, pullCard, upgradeCard } = eBattleDefeatGotoType;
    const ways: [Button, eBattleDefeatGotoType][] = [
      [this.closeButton, invalid],
      [this.retryButton, retry],
      [this.upgradeBuildingButton, upgradeBuilding],
      [this.pullCardButton, pullCard],
      [this.upgradeCardButton, upgradeCard],
    ];
    for (const [button, choice] of ways) {
      button.node.on('click', () => this.leave(choice || undefined), this);
    }
  }

  override onEnable(): void {
    const stage = sGGame.localModel.getModule(LocalStage).getCurrentBattleStageID();
    const hasAdvice = stage >= sConstConfig.config.defeatAdviseOpenStage;
    this.adviseRoot.active = hasAdvice;
    // Without soldiers, trying again is useless, so the player must be able to leave and equip cards.
    const hasSoldiers = sGGame.localModel.getModule(LocalBattle).soldierArrayEquiped.length > 0;
    this.closeButton.node.active = hasAdvice || !hasSoldiers;
  }
}
