/*
 * Fills the list with the guardians when the dialog is enabled and marks the current portrait. A
 * click in the list changes only the selection. The arena gets the new portrait on confirm.
 */
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { LocalHomeManPackage } from '../home/local_home_man_package';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import { LocalArena } from './local_arena';

/** Dialog to choose a guardian as the player's portrait in the arena. */
export class PlayerHeadUI extends Component {
  scrollView!: FastScrollView;
  confirmButton!: Button;

  private get arena(): LocalArena {
    return sGGame.localModel.getModule(LocalArena);
  }

  override onLoad(): void {
    this.confirmButton.node.on('click', this.confirm, this);
  }

  override onEnable(): void {
    const { scrollView } = this;
    // Enabling can happen repeatedly, so the old cells have to go first or the guardians would be
    // listed twice.
    scrollView.clear(true);
    for (const guardian of sGGame.localModel.getModule(LocalHomeManPackage).getHomeMen()) {
      scrollView.pushCell(guardian);
    }
    scrollView.initPosition();
    // Needs the cells pushed above. If no guardian matches the current portrait, nothing is
    // selected here.
    const current = scrollView.cellDataList.find(({ data }) => data.cid === this.arena.getHead());
    if (current) scrollView.select(current);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  private confirm(): void {
    const chosen = this.scrollView.cellDataList.find(({ selected }) => selected);
    // With nothing selected the portrait stays as it is, but the dialog still closes.
    if (chosen) this.arena.setHead(chosen.data.cid);
    sGNode.destoryNode(this.node);
  }
}
