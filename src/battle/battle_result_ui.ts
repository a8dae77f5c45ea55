import { Component } from '../engine/component';

/** The player's choice in the defeat dialog. */
export enum eBattleDefeatGotoType {
  invalid = 0,
  upgradeBuilding = 1,
  pullCard = 2,
  upgradeCard = 3,
  retry = 4,
}

type Leave = (choice?: eBattleDefeatGotoType) => void;

/** Base class of all victory and defeat dialogs. */
export abstract class BattleResultUI extends Component {
  private way?: Leave;

  init(leave: Leave): void {
    this.way = leave;
  }

  /** Closes the battle. Only the first call has an effect, because the player may tap again while the scene changes. */
  protected leave(choice?: eBattleDefeatGotoType): void {
    const { way } = this;
    this.way = undefined;
    way?.(choice);
  }
}
