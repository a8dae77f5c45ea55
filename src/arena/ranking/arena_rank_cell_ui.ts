/*
 * Shows one player of the ranking in a cell of the scroll view. The cell's data fill the row when
 * it is enabled, and a click on the button asks `VMArena` to open that player.
 */
import type { Button } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { FastScrollViewCell } from '../../ui/widgets/fast_scroll_view_cell';
import { VMArena } from '../vm_arena';
import type { SimpleRankPlayer } from './arena_service';
import { ClientArena } from './client_arena';
import { RankRowUI } from './rank_row_ui';

/** One row in the ranking. */
export class ArenaRankCellUI extends RankRowUI {
  detailButton!: Button;
  /** Marks the player's own row. */
  ownNode!: Node;

  /**
   * Read from the cell at each use and not stored, so a click takes the data that the cell has at
   * that moment.
   */
  private get player(): SimpleRankPlayer {
    return this.getComponent(FastScrollViewCell)!.data;
  }

  override onLoad(): void {
    this.detailButton.node.on(
      'click',
      () => {
        const { playerID, rank } = this.player;
        sGViewModel.getModule(VMArena).openSpecificRankPlayer(playerID, rank, this.detailButton);
      },
      this,
    );
  }

  /**
   * Needs the cell's data to be set before the row is enabled.
   */
  override onEnable(): void {
    this.show(this.player);
    this.ownNode.active = sGGame.clientModel.getModule(ClientArena).isOwn(this.player);
  }
}
