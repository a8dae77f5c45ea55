/*
 * Fills the ranking list from the client's ranking data whenever the component is enabled. The old
 * cells are cleared first, so data that arrives while the list is open appears only after it is
 * enabled again.
 */
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import { ClientArena } from './client_arena';

/** The players of the last division, from the first on. */
export class ArenaRankUI extends Component {
  fastScrollView!: FastScrollView;

  override onEnable(): void {
    // A missing ranking counts as empty, so the list then opens without cells.
    const players = Object.values(sGGame.clientModel.getModule(ClientArena).getRankPlayerDic() ?? {});
    this.fastScrollView.clear(true);
    for (const player of players.sort((a, b) => a.rank - b.rank))
      this.fastScrollView.pushCell(player, 0, player.rank);
    this.fastScrollView.initPosition();
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }
}
