/*
 * Shows one arena hero's fragments on a button that leads to his details. The same class serves
 * both heroes, and `id` decides which dialog opens and whether the button disappears. The state is
 * read again on enabling, when the arena opens, after a merge and once a second.
 */
import type { CardFragments } from '../../cards/card_fragments';
import type { LocalCard } from '../../cards/local_card';
import { LocalCardPackage, sLocalCardEvent } from '../../cards/local_card_package';
import { GameDefine } from '../../data/game_define';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { RedDot } from '../../ui/widgets/reddot';
import { sLocalArenaEvent } from '../local_arena_event';
import { VMArena } from '../vm_arena';

/** Button of an arena hero, with the number of fragments that the player owns. */
export class ArenaCardButtonRootUI extends Component {
  id: number = GameDefine.arenaHero1;
  button!: Button;
  fragments!: CardFragments;
  /** Glows while the player has enough fragments for the hero. */
  mergeLightNode!: Node;

  private get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  get card(): LocalCard {
    // Expects an entry in the package even for a hero who isn't owned yet; ownership is a matter
    // of `isActive`.
    return this.cards.getCard(this.id)!;
  }

  override onLoad(): void {
    this.button.node.on('click', this.open, this);
    this.button.node.addComponent(RedDot).init(() => this.cards.checkMergeCard(this.id) === 0);
    // Newly gained fragments have no event here, so the number and the glow follow through this
    // timer.
    this.schedule(this.refresh, 1);
  }

  override onEnable(): void {
    sGGame.on(sLocalArenaEvent.openSystem, this.refresh, this);
    sGGame.on(sLocalCardEvent.merge, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private refresh(): void {
    const { card, id } = this;
    const isOwned = card.isActive();
    // An owned hero needs nothing more, which is passed on to the display as 0.
    const need = isOwned ? 0 : card.getMergeNeed();
    // The second hero's button stays, because it leads to his equipment.
    this.button.node.active = id !== GameDefine.arenaHero1 || !isOwned;
    this.fragments.show(card, need);
    // For an owned hero `need` is 0 and any number of fragments would reach it, so ownership has
    // to be checked as well.
    this.mergeLightNode.active = !isOwned && card.getFragment() >= need;
  }

  private open(): void {
    const vm = sGViewModel.getModule(VMArena);
    if (this.id === GameDefine.arenaHero1) vm.openSoldierInfoUI1();
    else vm.openSoldierInfoUI2();
  }
}
