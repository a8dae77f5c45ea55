/*
 * Connects a button to the arena: a click starts a challenge. Whether the button is visible is
 * decided in `onEnable`, so a change of `isPVPOpened` shows only when the component is next
 * enabled.
 */
import { VMArena } from '../arena/vm_arena';
import { VMBattle } from '../battle/vm_battle';
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import { sGViewModel } from '../framework/g_view_model';

/** A button that starts a battle in the arena. */
export class PVPButtonRootUI extends Component {
  button!: Button;

  override onLoad(): void {
    this.button.node.on('click', () => sGViewModel.getModule(VMArena).startChallenge(), this);
  }

  override onEnable(): void {
    this.button.node.active = sGViewModel.getModule(VMBattle).isPVPOpened();
  }
}
