/*
 * Chooses which arena hero's page the dialog opens on, depending on whether the first hero's card
 * is active. The card package is asked anew at each read, and both the starting tab and the
 * visibility of the tab buttons follow from the answer. A tab has work when its hero's card can be
 * merged.
 */
import { LocalCardPackage } from '../../cards/local_card_package';
import { GameDefine } from '../../data/game_define';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { TabDialogUI } from '../../ui/widgets/tab_dialog_ui';
import { sArenaCardInfoUIEvent } from './arena_card_info_ui';

export enum eArenaCardTabType {
  hero1 = 0,
  hero2 = 1,
}

/**
 * Indexed by eArenaCardTabType, so the order here must match the enum values.
 */
const heroes = [GameDefine.arenaHero1, GameDefine.arenaHero2];

/** A page for each of the two arena heroes. Once the player owns the first one, only the second page is left. */
export class ArenaCardTabMainUI extends TabDialogUI {
  private get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  private get hasFirst(): boolean {
    return this.cards.getCard(heroes[0])!.isActive();
  }

  protected override get firstTab(): eArenaCardTabType {
    return this.hasFirst ? eArenaCardTabType.hero2 : eArenaCardTabType.hero1;
  }

  protected override hasWork(tab: eArenaCardTabType): boolean {
    return this.cards.checkMergeCard(heroes[tab]) === 0;
  }

  override onEnable(): void {
    this.tabToggleContainer.node.active = !this.hasFirst;
    super.onEnable();
    sGGame.on(sArenaCardInfoUIEvent.closeBottom, () => sGNode.destoryNode(this.node), this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }
}
