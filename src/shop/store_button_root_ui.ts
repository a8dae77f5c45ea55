/*
 * Opens the shop from its button and puts a badge on it. The badge gets its condition as a
 * function, while the visibility of the button is set when the component is enabled. A click
 * clears the daily badge before it opens the dialog.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { RedDot } from '../ui/widgets/reddot';
import { LocalStore } from './local_store';
import { VMStore } from './vm_store';

/** The button that opens the shop. It has a badge until the player opens the shop today. */
export class StoreButtonRootUI extends Component {
  button!: Button;

  override onLoad(): void {
    const shop = sGViewModel.getModule(VMStore);
    this.button.node.on('click', this.onOpenButtonClick, this);
    // The result 0 is what turns the badge on. `canShowButton` is asked first, so nothing else is
    // checked while the button is hidden.
    this.button.node
      .addComponent(RedDot)
      .init(() => shop.canShowButton() && shop.checkAnyThingToDo() === 0, 'reddot');
  }

  override onEnable(): void {
    this.button.node.active = sGViewModel.getModule(VMStore).canShowButton();
  }

  private onOpenButtonClick(): void {
    sGGame.localModel.getModule(LocalStore).clearDailyReddot();
    sGUI.openDialogUI('prefabs/ui/shop_bottom');
  }
}
