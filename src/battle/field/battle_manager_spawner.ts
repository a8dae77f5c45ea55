import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { sBattleManagerEvent } from '../battle_manager_event';
import type { enumTeam } from '../battle_type';
import { type DelaySoldier, type SoldierAttributes, tailSeconds } from '../delay_soldier';
import { LocalBattle } from '../local_battle';
import { sLocalBattleEvent } from '../local_battle_event';
import type { BattleManager } from './battle_manager';

/** Soldiers of one kind that have to appear now. */
interface WaitSpawnerSoldier {
  teamID: enumTeam;
  soldierID: number;
  /** Number of soldiers that haven't appeared yet. */
  spawnerCount: number;
  level: number;
  percentAdd: number;
  skin: number;
  attr?: SoldierAttributes | null;
}

/** Battle seconds between two soldiers. */
const interval = 0.3;

/** Starts the waves at their time and adds their soldiers one after another. */
export class BattleManagerSpawner extends Component {
  battleManager!: BattleManager;
  private localBattle!: LocalBattle;
  private passTime = 0;
  private spawnerSoldierPassTime = 0;
  /** The same array as in `LocalBattle`. */
  private delaySoldierArray: DelaySoldier[] = [];
  /** The waves that start when the enemy base is destroyed, in reverse order. */
  private tailDelaySoldierArray: DelaySoldier[] = [];
  private waitSpawnerSoldierArray: WaitSpawnerSoldier[] = [];

  override onEnable(): void {
    this.localBattle = sGGame.localModel.getModule(LocalBattle);
    const waves = this.localBattle.delaySoldierArray;
    this.delaySoldierArray = waves;
    this.waitSpawnerSoldierArray = [];
    while (waves.length && waves.at(-1)!.seconds >= tailSeconds) {
      this.tailDelaySoldierArray.push(waves.pop()!);
    }
    this.localBattle.waitDelayWaveCount = waves.length;
    sGGame.on(sLocalBattleEvent.battleUpdate, (dt: number) => this.battleUpdate(dt), this);
    sGGame.on(sBattleManagerEvent.enterStep2, this.releaseTail, this);
    this.scheduleSoon(this.sendFirst);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** With `atOnce`, all soldiers that are due appear without a pause. */
  battleUpdate(dt: number, atOnce = false): void {
    this.passTime += dt;
    const waves = this.delaySoldierArray;
    while (waves.length && waves[0].seconds <= this.passTime) {
      this.queue(waves.shift()!);
      this.localBattle.waitDelayWaveCount = waves.length;
    }
    this.spawnerSoldierPassTime += dt;
    if (this.spawnerSoldierPassTime <= interval && !atOnce) return;
    this.spawnerSoldierPassTime = 0;
    do this.spawnNext();
    while (atOnce && this.waitSpawnerSoldierArray.length);
  }

  private sendFirst(): void {
    this.battleUpdate(0, true);
  }

  private queue({ teamID, soldiers, spawnerCount, level, percent, skin, attr }: DelaySoldier): void {
    soldiers.forEach((soldierID, i) => {
      this.waitSpawnerSoldierArray.push({
        teamID,
        soldierID,
        spawnerCount: valueAt(spawnerCount, i),
        level: valueAt(level, i),
        percentAdd: valueAt(percent, i),
        skin: skin[i] ?? 0,
        attr: attr[i],
      });
    });
    this.countWaiting();
  }

  private spawnNext(): void {
    const next = this.waitSpawnerSoldierArray[0];
    if (!next) return;
    if (next.spawnerCount > 0) next.spawnerCount--;
    if (next.spawnerCount <= 0) this.waitSpawnerSoldierArray.shift();
    const { soldierID, teamID, attr } = next;
    if (attr) this.battleManager.addSoldierByAttr(soldierID, teamID, next.skin, attr);
    else this.battleManager.addSoldierByLevel(soldierID, teamID, next.level, next.percentAdd);
    this.countWaiting();
  }

  /** Starts the last waves. Soldiers of earlier waves that haven't appeared yet are dropped. */
  private releaseTail(): void {
    this.delaySoldierArray.length = 0;
    this.waitSpawnerSoldierArray = [];
    for (const wave of this.tailDelaySoldierArray) this.queue({ ...wave, skin: [], attr: [] });
    this.tailDelaySoldierArray = [];
    this.localBattle.waitDelayWaveCount = 0;
    this.countWaiting();
  }

  private countWaiting(): void {
    this.localBattle.waitSpawnerSoldierCount = this.waitSpawnerSoldierArray.length;
  }
}

/** The value at `index`, or the last value of a shorter list. */
function valueAt(list: number[], index: number): number {
  return list[index] ?? list.at(-1) ?? 0;
}
