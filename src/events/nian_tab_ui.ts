import { TabPages } from '../cards/tab_pages';
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { ToggleGroup } from '../engine/components';
import type { Node } from '../engine/node';
import { sGViewModel } from '../framework/g_view_model';
import { sGAudio } from '../ui/g_audio';
import { VMNian } from './vm_nian';

export enum eNianTabType {
  /** The beast and its quests. */
  nian = 0,
  /** The signs of luck. */
  fu = 1,
}

/** The dialog of the new year. */
export class NianTabUI extends Component {
  tabToggleContainer!: ToggleGroup;
  /** By `eNianTabType`, as the toggles are. */
  tabPrefabArray: (() => Node)[] = [];
  tabRoot!: Node;
  private pages!: TabPages;

  override onLoad(): void {
    const vm = sGViewModel.getModule(VMNian);
    this.pages = new TabPages(this.tabRoot, this.tabPrefabArray).follow(this.tabToggleContainer, (tab) =>
      tab === eNianTabType.fu ? vm.has5FuCanCollect() : vm.hasQuestReward() || vm.hasChallengeTimes(),
    );
  }

  override onEnable(): void {
    this.openTab(eNianTabType.nian);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  openTab(tab: eNianTabType): void {
    this.tabToggleContainer.toggles[tab].setCheckedSilently(true);
    this.pages.show(tab);
  }
}
