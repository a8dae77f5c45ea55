import { RivalSlotUI } from '../cards/lineup/rival_slot_ui';

/** One soldier of an opponent in the arena. */
export class PVPEnemeySoldierIconUI extends RivalSlotUI {
  /** 0 is an empty place. */
  soldierID = 0;
  soldierLevel = 0;
  /** 0 is none. */
  skin = 0;
  callback?: (soldierID: number) => void;

  init(soldierID: number, level: number, skin: number, touched?: (soldierID: number) => void): void {
    this.soldierID = soldierID;
    this.soldierLevel = level;
    this.skin = skin;
    this.callback = touched;
    if (this.enabledInHierarchy) this.refresh();
  }

  protected refresh(): void {
    this.showRival(this.soldierID, this.soldierLevel, this.skin);
  }

  protected touched(): void {
    this.callback?.(this.soldierID);
  }
}
