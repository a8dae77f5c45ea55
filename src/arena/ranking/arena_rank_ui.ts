/*
 * Fills the ranking from the list that `ClientArena` fetched last. It sends no request itself, so
 * the list must be fetched before this view is enabled.
 */
import { sAudioConfig } from '../../data/audio_config';
import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { sGAudio } from '../../ui/g_audio';
import type { FastScrollView } from '../../ui/widgets/fast_scroll_view';
import { LocalArena } from '../local_arena';
import { ClientArena } from './client_arena';
import type { RankRowUI } from './rank_row_ui';

/** The ranking of the last division, sorted by rank. */
export class ArenaRankUI extends Component {
  fastScrollView!: FastScrollView;
  /** Always shows the player's own rank, because the list may not contain it. */
  ownRow!: RankRowUI;

  override onEnable(): void {
    const ranking = sGGame.clientModel.getModule(ClientArena);
    // Empty if nothing has been fetched yet. `Object.values` makes a new array, so the sorting
    // below leaves the cached list as it is.
    const players = Object.values(ranking.getRankPlayerDic() ?? {});
    // Removes the old rows first, or each opening would add the players again.
    this.fastScrollView.clear(true);
    for (const player of players.sort((a, b) => a.rank - b.rank))
      this.fastScrollView.pushCell(player, 0, player.rank);
    this.fastScrollView.initPosition();
    const arena = sGGame.localModel.getModule(LocalArena);
    // Without a rank this shows 9999, the default of `ClientArena`.
    this.ownRow.show({ name: arena.getName(), head: arena.getHead(), rank: ranking.rank });
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }
}
