import { LocalFuben } from '../../campaign/local_fuben';
import { sAudioConfig } from '../../data/audio_config';
import { sBattleStartBuffConfig } from '../../data/battle_start_buff_config';
import { GameDefine } from '../../data/game_define';
import { getIcon } from '../../economy/reward_look';
import { eRewardType } from '../../economy/reward_type';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { fetchLayouts, fetchPictures } from '../../ui/fetch_pictures';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import { VMUI } from '../../ui/vm_ui';
import { AnimPlayer } from '../../ui/widgets/anim_player';
import { BattleResultUI, type eBattleDefeatGotoType } from '../battle_result_ui';
import { enumBattleType } from '../battle_type';
import { ArenaReferee } from '../owners';
import { VMBattle } from '../vm_battle';
import type { BattleManager } from './battle_manager';

/** How one way to fight ends: its dialogs, and the way out. */
interface Ending {
  victoryUI: string;
  /** Without one a defeat is a victory. */
  defeatUI?: string;
  leave(battles: VMBattle, choice: eBattleDefeatGotoType | undefined, isVictory: boolean): void;
  /** Runs before the dialog opens, and calls back. */
  record?(isVictory: boolean, done: () => void): void;
  /** What the victory dialog would have done for the player. */
  collect?(): void;
}

const { stage, fuben, pata, pvp, nian, xbjq } = enumBattleType;

const endings: Partial<Record<enumBattleType, Ending>> = {
  [stage]: {
    victoryUI: GameDefine.prefabBattleVictory,
    defeatUI: GameDefine.prefabBattleDefeat,
    leave: (battles, choice) => battles.exitBattleStage(choice),
  },
  [fuben]: {
    victoryUI: 'prefabs/ui/settlement_win_fb',
    defeatUI: GameDefine.prefabBattleDefeat,
    leave: (battles, choice) => battles.exitBattleFuben(choice),
    collect: () => sGGame.localModel.getModule(LocalFuben).collectReward(),
  },
  [pata]: {
    victoryUI: 'prefabs/ui/dungeon_settlement_win',
    defeatUI: 'prefabs/ui/dungeon_settlement_fail',
    leave: (battles, choice) => battles.exitBattlePata(choice),
  },
  [pvp]: {
    victoryUI: 'prefabs/ui/pvp_settlement_win',
    defeatUI: 'prefabs/ui/pvp_settlement_fail',
    leave: (battles, choice) => battles.exitBattlePVP(choice),
    record: (isVictory, done) => sGViewModel.getModule(ArenaReferee).completeChallenge(isVictory, done),
  },
  [nian]: {
    victoryUI: 'prefabs/ui/nian_settlement_win',
    leave: (battles) => battles.exitBattleNian(),
  },
  [xbjq]: {
    victoryUI: 'prefabs/ui/battle_pt_settlement_win',
    defeatUI: 'prefabs/ui/battle_pt_settlement_fail',
    leave: (battles, _choice, isVictory) => battles.exitBattleXbjq(isVictory),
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

  /** The dialog comes in a moment, and shall be complete then. */
  onDecision(isVictory: boolean): void {
    const { victoryUI, defeatUI = victoryUI } = this.ending;
    fetchLayouts(isVictory ? victoryUI : defeatUI, GameDefine.prefabBattleVictoryCard);
    const { cardUpgradePoint, buildingUpgradePoint, pullCardPoint } = eRewardType;
    const paid = [cardUpgradePoint, buildingUpgradePoint, pullCardPoint];
    if (isVictory) fetchPictures(paid.map((type) => getIcon(type, 0)));
  }

  onVictory(): void {
    this.finish(true);
  }

  onDefeat(): void {
    this.finish(!this.ending.defeatUI);
  }

  /** The battle stands still from here on. */
  private finish(isVictory: boolean): void {
    const { localBattle } = this.battleManager;
    localBattle.pause();
    if (isVictory) localBattle.victory();
    else localBattle.defeat();
    const { record } = this.ending;
    if (record) record(isVictory, () => this.show(isVictory));
    else this.show(isVictory);
  }

  /** A dialog that does not come must not hold the player on a dead battlefield. */
  private show(isVictory: boolean): void {
    if (!this.battleManager.node.isValid) return;
    const { victoryUI, defeatUI, leave, collect } = this.ending;
    const go = (choice?: eBattleDefeatGotoType) => leave(sGViewModel.getModule(VMBattle), choice, isVictory);
    sGUI.openDialogUI(isVictory ? victoryUI : defeatUI!, (node) => {
      node?.getComponent(BattleResultUI)?.init(go);
      if (node) return;
      if (isVictory) collect?.();
      const key = isVictory ? 'ui.labelSettlementWinName' : 'ui.labelSettlementFailName';
      sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key));
      go();
    });
  }
}
