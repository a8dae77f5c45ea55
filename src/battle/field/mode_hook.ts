import { sAudioConfig } from '../../data/audio_config';
import { GameDefine } from '../../data/game_define';
import { sGViewModel } from '../../framework/g_view_model';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import { VMUI } from '../../ui/vm_ui';
import { AnimPlayer } from '../../ui/widgets/anim_player';
import { BattleResultUI, type eBattleDefeatGotoType } from '../battle_result_ui';
import { enumBattleType } from '../battle_type';
import { VMBattle } from '../vm_battle';
import type { BattleManager } from './battle_manager';

/** How one way to fight ends: its dialogs, and the way out. */
interface Ending {
  victoryUI: string;
  defeatUI: string;
  leave(battles: VMBattle, isVictory: boolean, choice?: eBattleDefeatGotoType): void;
}

const endings: Partial<Record<enumBattleType, Ending>> = {
  [enumBattleType.stage]: {
    victoryUI: GameDefine.prefabBattleVictory,
    defeatUI: GameDefine.prefabBattleDefeat,
    leave: (battles, _isVictory, choice) => battles.exitBattleStage(choice),
  },
};

/** What the battle field hands over to its way to fight: the last waves, and the end. */
export class BattleManagerModeBase {
  private readonly ending: Ending;

  constructor(
    type: enumBattleType,
    private readonly battleManager: BattleManager,
  ) {
    this.ending = endings[type]!;
  }

  /** The battle stands still from the warning until the player has chosen a bonus. */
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
    sGAudio.playEffect(sAudioConfig.getEntry('warning'));
  }

  onVictory(): void {
    const { localBattle } = this.battleManager;
    localBattle.pause();
    localBattle.victory();
    this.show(true);
  }

  onDefeat(): void {
    const { localBattle } = this.battleManager;
    localBattle.pause();
    localBattle.defeat();
    this.show(false);
  }

  /** A dialog that does not come must not hold the player on a dead battlefield. */
  private show(isVictory: boolean): void {
    if (!this.battleManager.node.isValid) return;
    const { victoryUI, defeatUI, leave } = this.ending;
    const go = (choice?: eBattleDefeatGotoType) => leave(sGViewModel.getModule(VMBattle), isVictory, choice);
    sGUI.openDialogUI(isVictory ? victoryUI : defeatUI, (node) => {
      const dialog = node?.getComponent(BattleResultUI);
      if (dialog) dialog.init(go);
      if (node) return;
      const key = isVictory ? 'ui.labelSettlementWinName' : 'ui.labelSettlementFailName';
      sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key));
      go();
    });
  }
}
