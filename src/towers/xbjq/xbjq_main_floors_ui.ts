import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { sGGame } from '../../framework/g_game';
import { sGUI } from '../../ui/g_ui';
import { floorHeight, floorY } from './hero_stage';
import { LocalXbjq } from './local_xbjq';
import type { XbjqMainFloorUI } from './xbjq_main_floor_ui';

const slideTime = 1;
const busy = 'change floor';

/** The floors around the next fight. After a victory they come down by one, and the lowest goes up to the top. */
export class XbjqMainFloorsUI extends Component {
  /** From below. The last one stands above what is seen. */
  floorArray!: XbjqMainFloorUI[];
  /** Holds the floors. */
  column!: Node;
  /** The floor that stands on top, two below the next fight. */
  bottomIndex = 0;

  private get nextFight(): number {
    return sGGame.localModel.getModule(LocalXbjq).getCurrentBattleXbjqID();
  }

  override onLoad(): void {
    this.bottomIndex = this.floorArray.length - 1;
  }

  override onEnable(): void {
    this.refresh();
  }

  refresh(): void {
    const { floorArray, bottomIndex, nextFight } = this;
    const count = floorArray.length;
    for (let t = 0; t < count; t++) {
      const floor = floorArray[(bottomIndex + t) % count];
      floor.init(nextFight - 2 + t);
      floor.node.zIndex = 100 - t;
    }
  }

  /** Who stood there may have changed. */
  renew(): void {
    for (const floor of this.floorArray) floor.clearEmemyDic();
    this.refresh();
  }

  clearCurrentFloor(): void {
    for (const floor of this.floorArray) if (floor.floor === this.nextFight) floor.clearEmemyDic();
  }

  onVictory(done: () => void): void {
    sGUI.openLoading(busy, null, 100);
    this.bottomIndex = (this.bottomIndex + 1) % this.floorArray.length;
    // They take on their new floors while they move.
    this.refresh();
    this.floorArray.find(({ floor }) => floor === this.nextFight)?.welcomeHero(slideTime);
    const arrived = () => {
      this.column.y = 0;
      this.standInOrder();
      sGUI.closeLoading(busy);
      done();
    };
    tween(this.column).moveTo(slideTime, this.column.x, -floorHeight, 'quadInOut').call(arrived).start();
  }

  onDefeat(): void {
    this.refresh();
  }

  private standInOrder(): void {
    const { floorArray, bottomIndex } = this;
    const count = floorArray.length;
    for (let place = 0; place < count; place++) {
      floorArray[(bottomIndex + 1 + place) % count].node.y = floorY(place);
    }
  }
}
