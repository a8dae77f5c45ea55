/*
 * Lets the player edit the current name and hands the text to `LocalArena`. The button and the
 * return key share `confirm`, which stores the name and then removes the dialog.
 */
import { Component } from '../engine/component';
import type { Button, EditBox } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { LocalArena } from './local_arena';

/** Changes the player's name in the arena. */
export class ArenaChangeNameUI extends Component {
  editBox!: EditBox;
  confirmButton!: Button;

  private get arena(): LocalArena {
    return sGGame.localModel.getModule(LocalArena);
  }

  override onLoad(): void {
    this.confirmButton.node.on('click', this.confirm, this);
    this.editBox.node.on('editing-return', this.confirm, this);
  }

  override onEnable(): void {
    // Filled on each enabling, so the box starts from the stored name and not from an edit that
    // was never confirmed.
    this.editBox.text = this.arena.getName();
  }

  private confirm(): void {
    this.arena.setName(this.editBox.text);
    sGNode.destoryNode(this.node);
  }
}
