/*
 * Keeps one skill slot in step with the equipped cards and with the other slots. Choosing a slot
 * announces its card through a game event, and slots of other types drop their selection when they
 * hear it.
 */
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { sCardEquipTopIconUIEvent } from './card_equip_event';
import { CardSlotUI } from './card_slot_ui';
import type { LocalCard } from './local_card';
import { sLocalCardEvent } from './local_card_event';

/** The slot of one skill type. A tap lists the player's cards of that type. */
export class CardEquipSkillTopIconUI extends CardSlotUI {
  override onLoad(): void {
    this.selectButton!.node.on('click', this.click, this);
  }

  override onEnable(): void {
    super.onEnable();
    sGGame.on(sLocalCardEvent.changeEquip, this.equipChanged, this);
    sGGame.on(sCardEquipTopIconUIEvent.selectChanged, this.selectionChanged, this);
  }

  choose(): void {
    if (!this.card) return;
    this.selected = true;
    sGGame.emit(sCardEquipTopIconUIEvent.selectChanged, this.card);
  }

  private click(): void {
    if (this.card) this.choose();
    else sGViewModel.getModule(VMUI).addMessageTip(i18n.t('tip.noSkillCard'));
  }

  /**
   * The event also comes for soldier cards and other skill types, so only a card of this slot's
   * type replaces the shown one.
   */
  private equipChanged(card: LocalCard): void {
    if (card.entry.type === this.card?.entry.type) this.card = card;
  }

  /**
   * The choosing slot hears its own event too, and stays selected because the type matches.
   */
  private selectionChanged(card: LocalCard): void {
    if (card.entry.type !== this.card?.entry.type) this.selected = false;
  }
}
