/*
 * Wires the challenge button. The click passes through `runIfOpen`, so the festival days count at
 * the moment of the tap, and the red dot asks `hasChallengeTimes` for tries.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import { sGViewModel } from '../framework/g_view_model';
import { RedDot } from '../ui/widgets/reddot';
import { VMNian } from './vm_nian';

/** Button that opens the dialog before the battle. */
export class NianButtonRootUI extends Component {
  button!: Button;

  override onLoad(): void {
    const vm = sGViewModel.getModule(VMNian);
    this.button.node.on('click', () => vm.runIfOpen(() => vm.openBattleReadyUI()), this);
    this.button.node.addComponent(RedDot).init(() => vm.hasChallengeTimes());
  }
}
