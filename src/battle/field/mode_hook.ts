import { sAudioConfig } from '../../data/audio_config';
import { sBattleStartBuffConfig } from '../../data/battle_start_buff_config';
import { GameDefine } from '../../data/game_define';
import { getIcon } from '../../economy/reward_look';
import { eRewardType } from '../../economy/reward_type';
import { firstAnswer } from '../../engine/first_answer';
import { sGViewModel } from '../../framework/g_view_model';
import { fetchLayouts, fetchPictures } from '../../ui/fetch_pictures';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import { VMUI } from '../../ui/vm_ui';
import { AnimPlayer } from '../../ui/widgets/anim_player';
import { BattleResultUI } from '../battle_result_ui';
import { VMBattle } from '../vm_battle';
import type { BattleManager } from './battle_manager';

/** Seconds to wait for `record`. After that, the result is shown anyway. */
const recordPatience = 15;

/** Shows the warning before the last waves, and reports the end of the battle to its mode. */
export class BattleManagerModeBase {
  constructor(private readonly battleManager: BattleManager) {}

  /** Pauses the battle from the warning until the player has chosen a bonus. */
  onEnterStep2(): void {
    const { warnningAnim: banner, localBattle } = this.battleManager;
    const offerBonus = () => sGViewModel.getModule(VMBattle).openBattleBuff();
    if (!banner) {
      offerBonus();
      return;
    }
    const { node } = banner;
    const player = sGNode.addUniqueComponent(node, AnimPlayer);
    node.active = true;
    localBattle.pause();
    fetchLayouts(GameDefine.prefabBattleBuff);
    fetchPictures(Object.values(sBattleStartBuffConfig.config).map(({ icon }) => icon));
    player.init(
      () => {
        node.active = false;
        localBattle.resume();
        offerBonus();
      },
      [],
      false,
    );
    player.play();
    sGAudio.playEffect(sAudioConfig.config.warning);
  }

  /** Loads the pictures of the result dialog, which opens a second later. */
  onDecision(isVictory: boolean): void {
    const { victoryUI, defeatUI = victoryUI } = this.battleManager.mode;
    fetchLayouts(isVictory ? victoryUI : defeatUI, GameDefine.prefabBattleVictoryCard);
    const { cardUpgradePoint, buildingUpgradePoint, pullCardPoint } = eRewardType;
    const paid = [cardUpgradePoint, buildingUpgradePoint, pullCardPoint];
    if (isVictory) fetchPictures(paid.map((type) => getIcon(type, 0)));
  }

  onVictory(): void {
    this.finish(true);
  }

  onDefeat(): void {
    this.finish(!this.battleManager.mode.defeatUI);
  }

  /** Pauses the battle and records the result. */
  private finish(isVictory: boolean): void {
    const { localBattle, mode } = this.battleManager;
    localBattle.pause();
    if (isVictory) localBattle.victory();
    else localBattle.defeat();
    mode.record(
      isVictory,
      firstAnswer<void>(recordPatience, undefined, () => this.show(isVictory)),
    );
  }

  /** Opens the result dialog. If it can't be opened, shows a message and leaves the battle. */
  private show(isVictory: boolean): void {
    const { node: field, mode } = this.battleManager;
    if (!field.isValid) return;
    const battles = sGViewModel.getModule(VMBattle);
    sGUI.openDialogUI(isVictory ? mode.victoryUI : mode.defeatUI!, (dialog) => {
      dialog?.getComponent(BattleResultUI)?.init((choice) => battles.exitBattle(isVictory, choice, dialog));
      if (dialog) return;
      if (isVictory) mode.collect();
      const key = isVictory ? 'ui.labelSettlementWinName' : 'ui.labelSettlementFailName';
      sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key));
      battles.exitBattle(isVictory);
    });
  }
}
