import { TabPages } from '../../cards/tab_pages';
import { sAudioConfig } from '../../data/audio_config';
import { Component } from '../../engine/component';
import type { ToggleGroup } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGAudio } from '../../ui/g_audio';

export enum ePataBuffTabType {
  history = 0,
  /** What all gifts give together. */
  worldMap = 1,
}

/** The gifts of the climb: as they came, and summed up. */
export class PataBuffTabUI extends Component {
  tabToggleContainer!: ToggleGroup;
  tabPrefabArray!: (() => Node)[];
  tabRoot!: Node;
  private pages!: TabPages;

  override onLoad(): void {
    this.pages = new TabPages(this.tabRoot, this.tabPrefabArray).follow(this.tabToggleContainer);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.tabToggleContainer.toggles[ePataBuffTabType.history].setCheckedSilently(true);
    this.pages.show(ePataBuffTabType.history);
  }
}
