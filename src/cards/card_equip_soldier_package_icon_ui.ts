import { sGGame } from '../framework/g_game';
import { CardEquipCellUI } from './card_equip_cell_ui';
import { LocalCardPackage } from './local_card_package';

/** A soldier card in the list. A tap equips it, or removes it from its slot. */
export class CardEquipSoldierPackageIconUI extends CardEquipCellUI {
  protected override click(): void {
    const cards = sGGame.localModel.getModule(LocalCardPackage);
    if (this.card?.isEquiped()) cards.removeSoldierEquip(this.card);
    else cards.addSoldierEquip(this.card);
  }
}
