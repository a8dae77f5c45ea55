/*
 * Shows the player's arena team and the number of slots while the dialog is open. A change made in
 * the editor comes back as `soldierArrayChanged`, which draws the team again.
 */
import { openLineupEditor } from '../cards/lineup/lineup_editor_ui';
import { showLineup } from '../cards/lineup/lineup_slot_ui';
import { sAudioConfig } from '../data/audio_config';
import { GameDefine } from '../data/game_define';
import { Component } from '../engine/component';
import type { Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { prepareLayouts } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import { sLocalPVPEvent } from './local_arena_event';
import { LocalPVP } from './local_pvp';
import { PVPMainPlayerSoldierIconUI } from './pvp_lineup';

/** The player's team before a fight. A tap on it opens the editor. */
export class PVPReadyBattleUI extends Component {
  soldierRoot!: Node;
  slotCountLabel!: Label;

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    // The listener has `this` as its target, which is what `onDisable` uses to remove it.
    sGGame.on(sLocalPVPEvent.soldierArrayChanged, this.refresh, this);
    this.refresh();
    prepareLayouts(GameDefine.prefabBattlePVP);
  }

  override onDisable(): void {
    // Without this, a closed dialog would go on drawing, and each reopening could add another
    // listener.
    sGGame.targetOff(this);
  }

  /**
   * Runs at opening and after each change of the team. It also reads the slot count again, so both
   * come from the same state of `LocalPVP`.
   */
  private refresh(): void {
    const teams = sGGame.localModel.getModule(LocalPVP);
    showLineup(this.soldierRoot, PVPMainPlayerSoldierIconUI, teams.getSoldierArray(), () =>
      openLineupEditor(GameDefine.prefabBattlePVPTeamChange),
    );
    this.slotCountLabel.text = String(teams.getPVPSlotCount());
  }
}
