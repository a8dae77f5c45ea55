/*
 * Wires the button once on load: a tap opens the dialog, and a `RedDot` on the same node is handed
 * a function that tells whether the mark is due.
 */
import { GameDefine } from '../data/game_define';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { RedDot } from '../ui/widgets/reddot';
import { LocalHomeManPackage } from './local_home_man_package';

/** Opens the list of guardians. Has a red mark if one is new. */
export class HomeManButtonUI extends Component {
  button!: Button;

  override onLoad(): void {
    this.button.node.on('click', () => sGUI.openDialogUI(GameDefine.prefabHomeMan), this);
    // The package is looked up inside the callback, so each call asks for the current state.
    sGNode
      .addUniqueComponent(this.button.node, RedDot)
      .init(() => sGGame.localModel.getModule(LocalHomeManPackage).hasReddot());
  }
}
