/*
 * Shows the pages of the two arena heroes, one at a time, through `TabPages`. The page is chosen
 * on each enabling from whether the first hero is active, and the card info can close the whole
 * view by an event. One index selects the hero, the toggle and the page, so their orders must
 * agree.
 */
import { LocalCardPackage } from '../cards/local_card_package';
import { TabPages } from '../cards/tab_pages';
import { sAudioConfig } from '../data/audio_config';
import { GameDefine } from '../data/game_define';
import { Component } from '../engine/component';
import type { ToggleGroup } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sArenaCardInfoUIEvent } from './arena_card_info_ui';

export enum eArenaCardTabType {
  hero1 = 0,
  hero2 = 1,
}

/**
 * In the order of `eArenaCardTabType`, because the tab's index looks up the hero here.
 */
const heroes = [GameDefine.arenaHero1, GameDefine.arenaHero2];

/** Both heroes of the arena; who has the first one sees the second alone. */
export class ArenaCardTabMainUI extends Component {
  tabToggleContainer!: ToggleGroup;
  /** In the order of the toggles. */
  tabPrefabArray: (() => Node)[] = [];
  tabRoot!: Node;
  private pages!: TabPages;

  override onLoad(): void {
    const cards = sGGame.localModel.getModule(LocalCardPackage);
    this.pages = new TabPages(this.tabRoot, this.tabPrefabArray).follow(
      this.tabToggleContainer,
      (tab) => cards.checkMergeCard(heroes[tab]) === 0,
    );
  }

  override onEnable(): void {
    const hasFirst = sGGame.localModel.getModule(LocalCardPackage).getCard(heroes[0])!.isActive();
    // With the first hero active only one page is left to show, so the toggles are hidden and
    // `hero2` opens; otherwise `hero1` does.
    this.tabToggleContainer.node.active = !hasFirst;
    this.openTab(hasFirst ? eArenaCardTabType.hero2 : eArenaCardTabType.hero1);
    sGGame.on(sArenaCardInfoUIEvent.closeBottom, () => sGNode.destoryNode(this.node), this);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  openTab(index: eArenaCardTabType): void {
    // The toggle is set silently, so the page has to be shown by the next call. An index without a
    // toggle is skipped here.
    this.tabToggleContainer.toggles[index]?.setCheckedSilently(true);
    this.pages.show(index);
  }
}
