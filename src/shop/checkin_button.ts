import { sCheckinBeginnerConfig } from '../data/checkin_beginner_config';
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { RedDot } from '../ui/widgets/reddot';
import { LocalCheckinBeginner } from './local_checkin_beginner';
import { VMCheckIn } from './vm_check_in';

/** The button that opens the check-in. Hidden when no day is left. */
export class CheckinButton extends Component {
  nodeButton!: Node;

  override onLoad(): void {
    const checkIn = sGViewModel.getModule(VMCheckIn);
    this.nodeButton.on('click', () => checkIn.openCheckInUI(this), this);
    this.nodeButton.addComponent(RedDot).init(() => checkIn.hasAnythingToDo(), 'reddot');
    // The button can appear at any time, but is hidden only when the page is opened again.
    this.schedule(() => {
      if (!this.nodeButton.active) this.refresh();
    }, 1);
  }

  override onEnable(): void {
    this.refresh();
  }

  private refresh(): void {
    const day = sGGame.localModel.getModule(LocalCheckinBeginner).getCurrentDay();
    this.nodeButton.active =
      !!sCheckinBeginnerConfig.getEntry(day) && sGViewModel.getModule(VMCheckIn).canShowButton();
  }
}
