/*
 * Opens the action point dialog by its prefab path on a click. `onLoad` adds the listener with
 * this component as its target.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGUI } from '../ui/g_ui';

export class AddActionPointButtonRootUI extends Component {
  addActionPointButton!: Button;

  override onLoad(): void {
    this.addActionPointButton.node.on(
      'click',
      () => sGUI.openDialogUI('prefabs/ui/tl_add_tips_bottom'),
      this,
    );
  }
}
