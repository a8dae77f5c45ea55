/*
 * Keeps the arena's button in step with whether the arena is open. The tap and the red dot are
 * connected once on loading, while the event is followed only as long as the component is enabled.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { afterCover } from '../ui/after_cover';
import { prepareLayouts } from '../ui/fetch_pictures';
import { RedDot } from '../ui/widgets/reddot';
import { sLocalArenaEvent } from './local_arena_event';
import { VMArena } from './vm_arena';

/** Button that opens the dialog before a fight. Hidden until the arena is open. */
export class ArenaButtonRootUI extends Component {
  button!: Button;

  override onLoad(): void {
    const vm = sGViewModel.getModule(VMArena);
    this.button.node.on('click', () => vm.openArenaUI(), this);
    this.button.node.addComponent(RedDot).init(() => vm.hasAnythingToDo());
  }

  override onEnable(): void {
    sGGame.on(sLocalArenaEvent.openSystem, this.refresh, this);
    // The arena may have opened while this component was disabled and heard no event, so the state
    // is read again.
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private refresh(): void {
    const isOpen = sGViewModel.getModule(VMArena).isSystemOpen();
    this.button.node.active = isOpen;
    // Loads the dialog's layout ahead of the first tap, but not for players who can't open it yet.
    if (isOpen) afterCover(this, prepareDialog);
  }
}

const prepareDialog = (): void => prepareLayouts('prefabs/ui/arena_ui');
