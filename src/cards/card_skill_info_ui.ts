/*
 * Fills the star descriptions of a skill or totem card: `VMCard` builds the texts for the current
 * and next level from the card's id, and the current one is coloured as invalid while the level is
 * 0.
 */
import type { Label } from '../engine/components';
import { sGViewModel } from '../framework/g_view_model';
import { getValidColor } from '../ui/valid_color';
import { CardInfoUI } from './card_info_ui';
import type { LocalCard } from './local_card';
import { VMCard } from './vm_card';

/** The dialog of a skill card or a totem card. */
export class CardSkillInfoUI extends CardInfoUI {
  currentStarDesc!: Label;
  nextStarDesc!: Label;

  protected override showValues({ entry, record }: LocalCard): void {
    const texts = sGViewModel.getModule(VMCard);
    this.currentStarDesc.text = texts.getDesc(entry.id);
    this.currentStarDesc.node.color = getValidColor(record.level > 0);
    this.nextStarDesc.text = texts.getNextDesc(entry.id);
  }
}
