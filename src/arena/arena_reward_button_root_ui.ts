/*
 * Shows or hides the button for the daily reward. The visibility and the red dot ask the same
 * question, whether `checkTakeReward` returns 0, so they can't disagree for longer than a refresh
 * takes.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { RedDot } from '../ui/widgets/reddot';
import { sLocalArenaEvent } from './local_arena_event';
import { VMArena } from './vm_arena';

/** Button for the daily reward. Visible while the reward can be collected. */
export class ArenaRewardButtonRootUI extends Component {
  button!: Button;

  override onLoad(): void {
    this.button.node.on('click', () => sGViewModel.getModule(VMArena).openArenaRewardUI(), this);
    this.button.node.addComponent(RedDot).init(() => this.canTake());
    // Nothing here listens for the reward being collected or for a new day, so the button follows
    // such changes within a second through this timer.
    this.schedule(this.refresh, 1);
  }

  override onEnable(): void {
    sGGame.on(sLocalArenaEvent.openSystem, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private canTake(): boolean {
    return sGViewModel.getModule(VMArena).checkTakeReward() === 0;
  }

  private refresh(): void {
    this.button.node.active = this.canTake();
  }
}
