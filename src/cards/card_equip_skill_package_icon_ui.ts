/*
 * Equips the tapped skill card and then selects it in the surrounding dialog.
 */
import { sGGame } from '../framework/g_game';
import { CardEquipCellUI } from './card_equip_cell_ui';
import { CardEquipSkillUI } from './card_equip_skill_ui';
import { LocalCardPackage } from './local_card_package';

export class CardEquipSkillPackageIconUI extends CardEquipCellUI {
  protected override click(): void {
    // A code other than 0 means that nothing was equipped, so the selection stays.
    if (!this.card || sGGame.localModel.getModule(LocalCardPackage).changeSkillEquip(this.card)) return;
    this.cell.fastScrollView.getComponent(CardEquipSkillUI)?.selectCard(this.card.entry.id);
  }
}
