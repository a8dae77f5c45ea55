/*
 * Fills the names and portraits above an arena fight. The player's data come from `LocalArena` and
 * the opponent's from `LocalPVP`, so the opponent must be stored there before the title is shown.
 */
import { BattleHud } from '../battle/hud/battle_hud';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import { sGGame } from '../framework/g_game';
import { showPortrait } from './arena_look';
import { LocalArena } from './local_arena';
import { LocalPVP } from './local_pvp';

/** Names and portraits of both players above a fight in the arena. */
export class PVPBattleMonitorUI extends BattleHud {
  playerNameLabel!: Label;
  playerHeadSprite!: Sprite;
  enemyNameLabel!: Label;
  enemyHeadSprite!: Sprite;
  protected override readonly hasBuffStatus = false;

  protected showTitle(): void {
    this.refreshInfo();
  }

  /**
   * Reads both modules anew and overwrites all four fields, so it can be called again after a name
   * or portrait has changed.
   */
  refreshInfo(): void {
    const player = sGGame.localModel.getModule(LocalArena);
    const { enemyName, enemyHead } = sGGame.localModel.getModule(LocalPVP);
    this.playerNameLabel.text = player.getName();
    this.enemyNameLabel.text = enemyName;
    showPortrait(this.playerHeadSprite, player.getHead(), this);
    showPortrait(this.enemyHeadSprite, enemyHead, this);
  }
}
