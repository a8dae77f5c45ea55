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

/**
 * The floors around the next floor to fight. After a victory all of them slide down by one floor. Then the lowest one is
 * moved to the top and reused.
 */
export class XbjqMainFloorsUI extends Component {
  /** In their first order from the bottom. One of them is always above the visible part. */
  floorArray!: XbjqMainFloorUI[];
  /** Parent of the floors. */
  column!: Node;
  /** Index of the floor above the visible part. It has the lowest floor number, two below the next floor to fight. */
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

  /** Creates all soldiers again, because a reset draws new enemies. */
  recreateSoldiers(): void {
    for (const floor of this.floorArray) floor.clearEmemyDic();
    this.refresh();
  }

  clearCurrentFloor(): void {
    for (const floor of this.floorArray) if (floor.floor === this.nextFight) floor.clearEmemyDic();
  }

  onVictory(done: () => void): void {
    sGUI.openLoading(busy, null, 100);
    this.bottomIndex = (this.bottomIndex + 1) % this.floorArray.length;
    // The floors already show their new content while they slide.
    this.refresh();
    this.floorArray.find(({ floor }) => floor === this.nextFight)?.welcomeHero(slideTime);
    const arrived = () => {
      this.column.y = 0;
      this.arrangeFloors();
      sGUI.closeLoading(busy);
      done();
    };
    tween(this.column).moveTo(slideTime, this.column.x, -floorHeight, 'quadInOut').call(arrived).start();
  }

  onDefeat(): void {
    this.refresh();
  }

  private arrangeFloors(): void {
    const { floorArray, bottomIndex } = this;
    const count = floorArray.length;
    for (let place = 0; place < count; place++) {
      floorArray[(bottomIndex + 1 + place) % count].node.y = floorY(place);
    }
  }
}
