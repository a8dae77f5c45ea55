import { sCardConfig } from '../../data/card_config';
import { sSoldierConfig } from '../../data/soldier_config';
import { sSoldierSkinConfig } from '../../data/soldier_skin_config';
import { Button } from '../../engine/components';
import { SoldierSlotUI } from './soldier_slot_ui';

/** A slot in an opponent's line-up. It uses nothing of the player's, such as his skins or levels. */
export abstract class RivalSlotUI extends SoldierSlotUI {
  /** 0 for an empty slot. It shows neither a plus nor a lock. */
  soldierID = 0;
  soldierLevel = 0;
  /** 0 for no skin. */
  skin = 0;
  callback?: (soldierID: number) => void;

  /** The slot doesn't shrink when it is pressed, because the player can't change it. */
  override onLoad(): void {
    super.onLoad();
    this.getComponent(Button)!.pressedScale = 1;
  }

  init(soldierID: number, level: number, skin = 0, touched?: (soldierID: number) => void): void {
    this.soldierID = soldierID;
    this.soldierLevel = level;
    this.skin = skin;
    this.callback = touched;
    if (this.enabledInHierarchy) this.refresh();
  }

  protected refresh(): void {
    const { soldierID: id, soldierLevel: level, skin } = this;
    const soldier = sSoldierConfig.getEntry(id);
    if (!soldier) {
      this.showEmpty(false, false);
      return;
    }
    const card = sCardConfig.getEntry(soldier.cardID);
    const icon = sSoldierSkinConfig.getEntry(skin)?.icon ?? card?.icon ?? '';
    this.showSoldier({ id, icon, level, quality: card?.quality ?? 0 });
  }

  protected touched(): void {
    this.callback?.(this.soldierID);
  }
}
