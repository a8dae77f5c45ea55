import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { ToggleGroup } from '../engine/components';
import { sGViewModel } from '../framework/g_view_model';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { RedDot } from '../ui/widgets/reddot';
import type { TabPages } from '../ui/widgets/tab_pages';
import { VMCard } from './vm_card';

/** The player's collection: soldiers on one page, skills on the other. */
export class CardPackageTabUI extends Component {
  tabToggleContainer!: ToggleGroup;
  pages!: TabPages;

  override onLoad(): void {
    const badges = sGViewModel.getModule(VMCard);
    const hasNews = [() => badges.soldierCardPackageHasReddot(), () => badges.skillCardPackageHasReddot()];
    this.tabToggleContainer.toggles.forEach((toggle, i) => {
      toggle.node.on('click', () => this.pages.show(i), this);
      const isNews = () => i !== this.pages.current && hasNews[i]();
      toggle.node.addComponent(RedDot).init(isNews, 'Background/reddot');
    });
  }

  override onEnable(): void {
    this.tabToggleContainer.toggles[0].setCheckedSilently(true);
    this.pages.show(0);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
