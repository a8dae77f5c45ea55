import { sCardConfig } from '../../data/card_config';
import { sSoldierConfig } from '../../data/soldier_config';
import { sSoldierSkinConfig } from '../../data/soldier_skin_config';
import { Button } from '../../engine/components';
import { SoldierSlotUI } from './soldier_slot_ui';

/** One soldier of somebody else's line-up: he has nothing of the player's. */
export abstract class RivalSlotUI extends SoldierSlotUI {
  /** 0 is an empty place: neither free nor locked, as it is nobody's of ours. */
  soldierID = 0;
  soldierLevel = 0;
  /** 0 is none. */
  skin = 0;
  callback?: (soldierID: number) => void;

  /** He is only to be looked at, and does not move under a finger. */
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
