/*
 * Fills one row of the ranking from the data that `FastScrollViewCell` holds for it. The row keeps
 * no copy: the `player` getter reads the data on each enabling and again on a tap, so the click
 * handler can be connected once and still open the player shown now.
 */
import { Component } from '../engine/component';
import type { Button, Label, Sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import { showPortrait } from './arena_look';
import type { SimpleRankPlayer } from './arena_service';
import { ClientArena } from './client_arena';
import { VMArena } from './vm_arena';

/** One place of the ranking. */
export class ArenaRankCellUI extends Component {
  nameLabel!: Label;
  headSprite!: Sprite;
  /** For the first places; the others show their number. */
  medalNodeArray: Node[] = [];
  rankLabel!: Label;
  detailButton!: Button;
  /** Marks the player's own place. */
  ownNode!: Node;

  private get player(): SimpleRankPlayer {
    return this.getComponent(FastScrollViewCell)!.data;
  }

  override onLoad(): void {
    this.detailButton.node.on(
      'click',
      () => sGViewModel.getModule(VMArena).openSpecificRankPlayer(this.player.playerID, this.player.rank),
      this,
    );
  }

  override onEnable(): void {
    const { name, head, rank, playerID } = this.player;
    this.nameLabel.text = name;
    showPortrait(this.headSprite, head, this);
    // With three medals, rank 2 lights only the second one, and rank 4 lights none and shows its
    // number instead.
    this.medalNodeArray.forEach((medal, i) => {
      medal.active = rank === i + 1;
    });
    this.rankLabel.node.active = rank > this.medalNodeArray.length;
    this.rankLabel.text = String(rank);
    // Other players have the ID 0, so the rank alone isn't enough. The rank must also equal the
    // one that `ClientArena` holds now.
    this.ownNode.active = playerID !== 0 && rank === sGGame.clientModel.getModule(ClientArena).rank;
  }

  override onDisable(): void {
    // `showPortrait` was given this cell as owner, so its picture request ends with the cell.
    sGNode.targetOff(this);
  }
}
