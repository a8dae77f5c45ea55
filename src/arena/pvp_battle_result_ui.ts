/*
 * Fills the result dialog after an arena fight, using the values that `VMArena` keeps from before
 * and after it. Subclasses for victory and defeat supply the rank, the wording of the score change
 * and the way to close.
 */
import { BattleResultUI } from '../battle/battle_result_ui';
import type { Animation, Button, Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { LocalArena } from './local_arena';
import { LocalPVP } from './local_pvp';
import { VMArena } from './vm_arena';

/** Shows how a fight in the arena has changed the score, or in the last division the rank. */
export abstract class PVPBattleResultUI extends BattleResultUI {
  closeButton!: Button;
  /** The first clip is for divisions with a score, the second one for the last division. */
  anim!: Animation;
  scoreRoot!: Node;
  lastScoreLabel!: Label;
  deltaScoreLabel!: Label;
  scoreLabel!: Label;
  rankRoot!: Node;
  /**
   * Optional, so a dialog can do without the old rank. `onEnable` checks for it.
   */
  lastRankLabel?: Label;
  rankLabel!: Label;
  opponentLabel!: Label;

  protected abstract getRank(vm: VMArena): number;
  protected abstract describe(deltaScore: number): string;
  protected abstract close(): void;

  /**
   * Registers the subclass's `close`, with `this` as its target.
   */
  override onLoad(): void {
    this.closeButton.node.on('click', this.close, this);
  }

  override onEnable(): void {
    const vm = sGViewModel.getModule(VMArena);
    const arena = sGGame.localModel.getModule(LocalArena);
    // The rank from before the fight decides, and 0 means that there was none. With 9999 the rank
    // part is shown, with 0 the score part. Exactly one of the two roots is active.
    const isRanked = vm.lastRank !== 0;
    this.rankRoot.active = isRanked;
    this.scoreRoot.active = !isRanked;
    if (isRanked) {
      if (this.lastRankLabel) this.lastRankLabel.text = String(vm.lastRank);
      this.rankLabel.text = String(this.getRank(vm));
    } else {
      this.lastScoreLabel.text = String(vm.lastScore);
      this.deltaScoreLabel.text = this.describe(vm.deltaScore);
      this.scoreLabel.text = String(arena.getScore());
    }
    this.opponentLabel.text = sGGame.localModel.getModule(LocalPVP).enemyName;
    sGNode.playAnimation(this.anim.node, arena.isRankDivision() ? 1 : 0);
  }
}
