import { Component } from '../engine/component';

/** Where a player who has lost wants to go. */
export enum eBattleDefeatGotoType {
  invalid = 0,
  upgradeBuilding = 1,
  pullCard = 2,
  upgradeCard = 3,
  retry = 4,
}

type Leave = (choice?: eBattleDefeatGotoType) => void;

/** The dialog that shows how a battle has ended. Every victory and defeat dialog extends it. */
export abstract class BattleResultUI extends Component {
  private way?: Leave;

  init(leave: Leave): void {
    this.way = leave;
  }

  /** The player goes on. Only the first call counts: the scene takes a moment to change. */
  protected leave(choice?: eBattleDefeatGotoType): void {
    const { way } = this;
    this.way = undefined;
    way?.(choice);
  }
}
