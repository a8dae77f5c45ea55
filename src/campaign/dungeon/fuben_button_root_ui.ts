/*
 * Opens the dungeons on a click and marks the button with a red dot while there is something to do
 * in them.
 */
import { VMBattle } from '../../battle/vm_battle';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import { sGViewModel } from '../../framework/g_view_model';
import { RedDot } from '../../ui/widgets/reddot';
import { enumFubenType } from '../local_fuben';

/** The button that opens the dungeons. Hidden until the first track is unlocked. */
export class FubenButtonRootUI extends Component {
  button!: Button;

  override onLoad(): void {
    const battles = sGViewModel.getModule(VMBattle);
    this.button.node.on('click', () => battles.openFubenMainUI(), this);
    // Gets a function rather than a value, so the dot can ask again later.
    this.button.node.addComponent(RedDot).init(() => battles.hasFubenAnythingToDo());
  }

  override onEnable(): void {
    // Hides only the button, so this component stays enabled.
    this.button.node.active = sGViewModel.getModule(VMBattle).isFubneOpened(enumFubenType.fuben1);
  }
}
