/*
 * Supplies the parts of the result dialog that are special to a defeat. The base class fills the
 * labels and asks here for the rank and the score text.
 */
import { sGGame } from '../framework/g_game';
import { PVPBattleResultUI } from './pvp_battle_result_ui';
import { ClientArena } from './ranking/client_arena';

export { eBattleDefeatGotoType } from '../battle/battle_result_ui';

export class PVPBattleDefeatUI extends PVPBattleResultUI {
  protected getRank(): number {
    return sGGame.clientModel.getModule(ClientArena).rank;
  }

  /** Shows "-0" if the defeat cost no points. */
  protected describe(deltaScore: number): string {
    // A negative number brings its own minus: -12 gives "-12".
    return deltaScore < 0 ? String(deltaScore) : `-${deltaScore}`;
  }

  protected close(): void {
    this.leave();
  }
}
