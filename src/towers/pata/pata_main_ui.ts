/*
 * Draws the tower's state from LocalPata (next and best floor, rewards, team) and turns the
 * buttons into other dialogs, a battle or a reset. Clicks are bound in onLoad, while the model's
 * events are bound on each onEnable and dropped in onDisable. The view keeps no copy of the
 * tower's data: refresh reads the model again each time. The one piece of state held here is the
 * flag for the pending gift choice, which update polls because the choice may have to wait until a
 * guide has closed.
 */
import { VMBattle } from '../../battle/vm_battle';
import { openLineupEditor, withTeam } from '../../cards/lineup/lineup_editor_ui';
import { showLineup } from '../../cards/lineup/lineup_slot_ui';
import { sAudioConfig } from '../../data/audio_config';
import { GameDefine } from '../../data/game_define';
import { sPataBuffConfig } from '../../data/pata_buff_config';
import { sPataConfig } from '../../data/pata_config';
import { Component } from '../../engine/component';
import type { Button, Label } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { GuideState } from '../../platform/owners';
import { prefetchPictures, prepareLayouts } from '../../ui/fetch_pictures';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { RedDot } from '../../ui/widgets/reddot';
import { askReset } from '../ask_reset';
import { openWaitingChoice } from '../gift_choice_ui';
import { floorName } from './floor_name';
import { LocalPata, sLocalPataEvent } from './local_pata';
import { showFloorReward } from './pata_floor_reward';
import { PataMainPlayerSoldierIconUI, pataLineup } from './pata_lineup';

/**
 * Upper limit of the number on the reward button: 120 floors with rewards show as 99, and 7 show
 * as 7.
 */
const maxShownCount = 99;
/**
 * Opened by the reward button and also handed to askReset, so both lead to the same dialog.
 */
const rewardsPath = 'prefabs/ui/dungeon_reward_bottom_pop';

/** Main dialog of the dungeon of time: the next floor, the team, and buttons for rewards, gifts and the reset. */
export class PataMainUI extends Component {
  startButton!: Button;
  resetButton!: Button;
  enemySoldierButton!: Button;
  rewardButton!: Button;
  buffButton!: Button;
  currentLabel!: Label;
  /** Its parent, which also has the caption, is hidden before the first victory. */
  topLabel!: Label;
  /** Rewards of the next floor. */
  rewardRoot!: Node;
  rewardCountLabel!: Label;
  soldierRoot!: Node;
  /**
   * Shares the fate of the start button in reverse: refresh activates this node when the tower is
   * finished and the button when it isn't.
   */
  passAllNode!: Node;
  /** True once the pending choice of gifts has been opened. It opens once each time the player enters. */
  private shownWaitBuffArray = false;

  /**
   * Looked up on each use instead of being kept in a field, so it follows `sGGame.localModel` if
   * that is replaced.
   */
  private get tower(): LocalPata {
    return sGGame.localModel.getModule(LocalPata);
  }

  override onLoad(): void {
    this.startButton.node.on('click', this.startBattle, this);
    this.resetButton.node.on('click', this.reset, this);
    this.rewardButton.node.on('click', () => sGUI.openDialogUI(rewardsPath), this);
    this.enemySoldierButton.node.on('click', () => sGUI.openDialogUI('prefabs/ui/dungeon_enemy_team'), this);
    this.buffButton.node.on('click', () => sGUI.openDialogUI('prefabs/ui/dungeon_buff_bottom'), this);
    // The red dot gets a function, so the reward list is read whenever the condition is asked, not
    // just once at load. The path must match the node names inside the button.
    this.rewardButton.node
      .addComponent(RedDot)
      .init(() => !this.tower.rewardList.isEmpty(), 'Background/reddot');
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.shownWaitBuffArray = false;
    // Loads the icons of the gifts now, because they are shown right after the battle.
    prefetchPictures(Object.values(sPataBuffConfig.config).map(({ icon }) => icon));
    prepareLayouts(GameDefine.prefabBattlePata);
    // Events aren't heard while the dialog is disabled, so the model may have changed since the
    // last drawing.
    this.refresh();
    sGGame.on(sLocalPataEvent.soldierArrayChanged, this.refresh, this);
    sGGame.on(sLocalPataEvent.collectReward, this.hideTakenRewards, this);
    sGGame.on(sLocalPataEvent.collectDoubleReward, this.hideTakenRewards, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  override update(): void {
    if (this.shownWaitBuffArray || !this.tower.getPataWaitCollectBuffArray().length) return;
    // The flag is still false here, so the choice is tried again in the next frame and opens once
    // the guide has closed.
    if (sGViewModel.getModule(GuideState).isGuideOpened()) return;
    // Set before the dialog opens. The gifts stay pending until the player chooses, so without the
    // flag the next frame would open the choice again.
    this.shownWaitBuffArray = true;
    openWaitingChoice('prefabs/ui/dungeon_settlement_win2', () => this.refresh());
  }

  private refresh(): void {
    // This also runs as a callback of the gift choice and of the reset, which can finish after
    // this node has been destroyed.
    if (!this.node.isValid) return;
    const { tower } = this;
    const { id } = tower.currentBattlePataEntry;
    const best = tower.getTopPassPataID();
    this.currentLabel.text = floorName(id);
    this.topLabel.node.parent!.active = !!sPataConfig.getEntry(best);
    this.topLabel.text = floorName(best);
    this.rewardCountLabel.text = `${Math.min(maxShownCount, tower.getRewardPataCount())}`;
    this.startButton.node.active = !tower.isFinished();
    this.passAllNode.active = tower.isFinished();
    showFloorReward(this.rewardRoot, id);
    showLineup(this.soldierRoot, PataMainPlayerSoldierIconUI, tower.getSoldierArray(), () =>
      openLineupEditor(GameDefine.prefabBattlePataTeamChange),
    );
  }

  private hideTakenRewards(): void {
    this.rewardButton.node.active = !this.tower.rewardList.isEmpty();
  }

  private startBattle(): void {
    // The fight is passed as a callback, so withTeam decides whether and when it starts.
    withTeam(pataLineup, GameDefine.prefabBattlePataTeamChange, () => this.fight());
  }

  private fight(): void {
    // The sound depends on the result of enterBattlePata, so an entry that is refused stays
    // silent.
    if (sGViewModel.getModule(VMBattle).enterBattlePata()) sGAudio.playEffect(sAudioConfig.config.joinBattle);
  }

  private reset(): void {
    const { tower } = this;
    askReset({
      tower,
      floor: floorName(tower.getCurrentBattlePataID()),
      words: {
        takeRewards: 'tips.resetNeedEmptyReward',
        confirm: 'tips.confirmResetPata',
        done: 'tips.resetOK',
      },
      rewards: rewardsPath,
      paidReset: 'prefabs/ui/dungeon_enemy_cz',
      // No argument is passed here, unlike in PataResetUI, which hands on whether the reset is
      // paid.
      reset: () => tower.resetPata(),
      refresh: () => this.refresh(),
    });
  }
}
