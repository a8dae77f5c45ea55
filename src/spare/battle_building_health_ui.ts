/*
 * Reads the base of the running battle at every update and shows its hit points as a bar and as
 * text.
 */
import { VMBattle } from '../battle/vm_battle';
import { Component } from '../engine/component';
import type { Label, ProgressBar } from '../engine/components';
import { sGViewModel } from '../framework/g_view_model';
import { ScrollProgressBar } from '../ui/widgets/scroll_progress_bar';

/** Shows the hit points of the player's base. */
export class BattleBuildingHealthUI extends Component {
  progressBar!: ProgressBar;
  hpLabel!: Label;
  private bar!: ScrollProgressBar;

  override onLoad(): void {
    this.bar = this.progressBar.node.addComponent(ScrollProgressBar);
  }

  override update(): void {
    const base = sGViewModel.getModule(VMBattle).battleManager?.playerBuildingBase;
    // Without a battle or a base, the last values stay.
    if (!base) return;
    // Rounded down once so that bar and text agree: 99.7 of 200 gives "99/200" and 0.495.
    const hp = Math.floor(base.unitHealth.hp);
    this.bar.setProgress(hp / base.maxHP);
    this.hpLabel.text = `${hp}/${base.maxHP}`;
  }
}
