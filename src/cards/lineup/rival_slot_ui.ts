import { sCardConfig } from '../../data/card_config';
import { sSoldierConfig } from '../../data/soldier_config';
import { sSoldierSkinConfig } from '../../data/soldier_skin_config';
import { SoldierSlotUI } from './soldier_slot_ui';

/** One soldier of somebody else's line-up: he has nothing of the player's. */
export abstract class RivalSlotUI extends SoldierSlotUI {
  /** 0 is an empty place: neither free nor locked, as it is nobody's of ours. */
  protected showRival(soldierID: number, level: number, skin = 0): void {
    const soldier = sSoldierConfig.getEntry(soldierID);
    if (!soldier) {
      this.showEmpty(false, false);
      return;
    }
    const card = sCardConfig.getEntry(soldier.cardID);
    this.showSoldier({
      id: soldierID,
      icon: sSoldierSkinConfig.getEntry(skin)?.icon ?? card?.icon ?? '',
      level,
      quality: card?.quality ?? 0,
    });
  }
}
