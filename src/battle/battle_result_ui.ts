import { Component } from '../engine/component';

/** Where a player who has lost wants to go. */
export enum eBattleDefeatGotoType {
  invalid = 0,
  upgradeBuilding = 1,
  pullCard = 2,
  upgradeCard = 3,
  retry = 4,
}

/** The dialog that shows how a battle has ended. Every victory and defeat dialog extends it. */
export abstract class BattleResultUI extends Component {
  /** `leave` is called once, when the player goes on. */
  abstract init(leave: (choice?: eBattleDefeatGotoType) => void): void;
}
