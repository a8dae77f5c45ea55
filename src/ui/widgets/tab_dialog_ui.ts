import { sAudioConfig } from '../../data/audio_config';
import { Component } from '../../engine/component';
import type { ToggleGroup } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGAudio } from '../g_audio';
import { TabPages } from './tab_pages';

/** A view with a page for each tab. */
export abstract class TabDialogUI extends Component {
  tabToggleContainer!: ToggleGroup;
  /** The pages, in the order of the tabs. */
  tabPrefabArray: (() => Node)[] = [];
  tabRoot!: Node;
  private pages!: TabPages;

  protected get firstTab(): number {
    return 0;
  }

  /** Whether a tab shows a badge. Undefined if no tab ever does. */
  protected hasWork?(tab: number): boolean;

  override onLoad(): void {
    const { tabRoot, tabPrefabArray, tabToggleContainer } = this;
    this.pages = new TabPages(tabRoot, tabPrefabArray).follow(tabToggleContainer, this.hasWork?.bind(this));
  }

  override onEnable(): void {
    this.openTab(this.firstTab);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  openTab(tab: number): void {
    this.tabToggleContainer.toggles[tab].setCheckedSilently(true);
    this.pages.show(tab);
  }
}
