import { sAudioConfig } from '../data/audio_config';
import { instantiate, type Prefab } from '../engine/assets';
import { Component } from '../engine/component';
import type { ToggleGroup } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { RedDot } from '../ui/widgets/reddot';
import { LocalDailyQuest } from './local_daily_quest';
import { LocalQuestAchievement } from './local_quest_achievement';

export enum eQuestTabType {
  daily = 0,
  achievement = 1,
}

const hasWork = [
  () => sGGame.localModel.getModule(LocalDailyQuest).hasAnyThingTodo(),
  () => sGGame.localModel.getModule(LocalQuestAchievement).isAnyThingTodo(),
];

/** The dialog of the daily quests and the achievements, each on a page that is made when it is first shown. */
export class QuestRootUI extends Component {
  tabToggleContainer!: ToggleGroup;
  tabRootNode!: Node;
  /** By `eQuestTabType`, as the toggles are. */
  tabPrefabArray: (Prefab | null | undefined)[] = [];
  private tabType = eQuestTabType.daily;
  private readonly pages: (Node | undefined)[] = [];

  override onLoad(): void {
    this.tabToggleContainer.toggles.forEach(({ node }, tab) => {
      node.on('click', () => this.switchTab(tab), this);
      node.addComponent(RedDot).init(() => tab !== this.tabType && hasWork[tab](), 'Background/reddot');
    });
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.switchTab(this.tabType);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  switchTab(tab: eQuestTabType): void {
    this.tabType = tab;
    const prefab = this.tabPrefabArray[tab];
    if (!this.pages[tab] && prefab) {
      this.pages[tab] = instantiate(prefab);
      this.tabRootNode.addChild(this.pages[tab]);
    }
    this.pages.forEach((page, i) => {
      if (page) page.active = i === tab;
    });
  }
}
