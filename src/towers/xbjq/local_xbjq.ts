import { logSpawnerErrors } from '../../battle/spawner_errors';
import { LocalStage } from '../../campaign/local_stage';
import { type FloorRow, sXbjqStageConfig } from '../../data/pata_config';
import { sXbjqConstConfig } from '../../data/xbjq_const_config';
import { sXbjqRewardConfig } from '../../data/xbjq_reward_config';
import { sXbjqSpawnerConfig } from '../../data/xbjq_spawner_config';
import { eReasonType } from '../../economy/reason_type';
import { RewardList } from '../../economy/reward_list';
import { eRewardType } from '../../economy/reward_type';
import { host } from '../../engine/host';
import { sGGame } from '../../framework/g_game';
import { shuffle } from '../../framework/pick_random';
import { SaveTable } from '../../framework/save_table';
import { drawFloorKinds } from '../draw_floor_kinds';
import { mendFloors } from '../mend_floors';
import { RewardingTower } from '../rewarding_tower';
import { sLocalXbjqEvent } from './local_xbjq_event';

export { sLocalXbjqEvent } from './local_xbjq_event';

/** A bonus for the hero. `buffValue` is the `maxHP` or `attack` of an enemy that he has met. */
export interface XbjqBuff {
  buffType: 'maxHP' | 'attack';
  buffValue: number;
}

export class LocalXbjqPlayerRecord {
  oid = 0;
  /** Last floor won since the last reset. 0 before the first victory. */
  currentPassXbjqID = 0;
  /** Next floor to fight. */
  currentBattleXbjqID = 1;
  /** Highest floor ever won. */
  topPassXbjqID = 0;
  rewardTypeArray: eRewardType[] = [];
  rewardIDArray: number[] = [];
  rewardCountArray: number[] = [];
  /** Number of floors with uncollected rewards. */
  rewardXbjqCount = 0;
  /** The hero's bonuses since the last reset. */
  buffValueDic: Partial<Record<XbjqBuff['buffType'], number>> = {};
  /** Three bonuses to choose from, or empty. */
  waitCollectBuff: XbjqBuff[] = [];
  /** Number of resets today. */
  resetTimes = 0;
  /**
   * Enemies of the next floor to fight and of the two floors above it, as indices into the floor's `soldiers`. The seeds
   * set their positions.
   */
  currentSpawnSoldierIndexArray: number[] = [];
  currentSpawnSeed = 0;
  nextSpawnSoldierIndexArray: number[] = [];
  nextSpawnSeed = 0;
  nextSpawnSoldierIndexArray2: number[] = [];
  nextSpawnSeed2 = 0;
}

/** Record fields of the next floor to fight (index 0) and of the two floors above it. */
const groups = [
  { kinds: 'currentSpawnSoldierIndexArray', seed: 'currentSpawnSeed' },
  { kinds: 'nextSpawnSoldierIndexArray', seed: 'nextSpawnSeed' },
  { kinds: 'nextSpawnSoldierIndexArray2', seed: 'nextSpawnSeed2' },
] as const;

/** The hero's tower. One hero climbs 99 floors and gains strength from the enemies that he meets. */
export class LocalXbjq extends RewardingTower {
  readonly maxStageID = Object.keys(sXbjqStageConfig.config).length;
  /** Two bonuses, `maxHP` and `attack`, for each enemy that the hero has met since his last victory. */
  private waitCollectBuffArray: XbjqBuff[] = [];
  protected readonly table = new SaveTable(this, 'xbjqPlayer', () => new LocalXbjqPlayerRecord());
  protected readonly payments = {
    1: { reason: eReasonType.collectInXbjq, event: sLocalXbjqEvent.collectReward },
    2: { reason: eReasonType.collectInXbjqWithAD, event: sLocalXbjqEvent.collectDoubleReward },
  };

  override init(): void {
    logSpawnerErrors('爬塔出兵配置不存在', Object.values(sXbjqSpawnerConfig.config));
  }

  override load(): void {
    const { data } = this.table;
    this.waitCollectBuffArray = [];
    const floors = {
      won: data.currentPassXbjqID,
      next: data.currentBattleXbjqID,
      best: data.topPassXbjqID,
    };
    const { won, next, best } = mendFloors(floors, this.maxStageID);
    Object.assign(data, { currentPassXbjqID: won, currentBattleXbjqID: next, topPassXbjqID: best });
    if (!data.waitCollectBuff.every(isValidBuff)) data.waitCollectBuff = [];
    const { maxHP = 0, attack = 0 } = data.buffValueDic;
    if (!Number.isFinite(maxHP) || !Number.isFinite(attack)) data.buffValueDic = {};
    for (const [ahead, { kinds }] of groups.entries()) {
      if (!this.isValidGroup(data.currentBattleXbjqID + ahead, data[kinds])) this.drawGroup(ahead);
    }
  }

  // --- floors -----------------------------------------------------------------------------------------------

  isSystemIsOpened(): boolean {
    return this.localModel.getModule(LocalStage).isSystemIsOpened(sXbjqConstConfig.config.unlockStage);
  }

  get currentBattleXbjqEntry(): FloorRow {
    return sXbjqStageConfig.getEntry(this.table.data.currentBattleXbjqID)!;
  }

  getCurrentBattleXbjqID(): number {
    return this.table.data.currentBattleXbjqID;
  }

  getCurrentPassXbjqID(): number {
    return this.table.data.currentPassXbjqID;
  }

  getTopPassXbjqID(): number {
    return this.table.data.topPassXbjqID;
  }

  isFinished(): boolean {
    return this.table.data.currentPassXbjqID >= this.maxStageID;
  }

  /** Call it before `gotoNext()`, because the rewards depend on the floor that was won. */
  onVictory(): void {
    const { data } = this.table;
    data.waitCollectBuff = drawBuffs(this.waitCollectBuffArray);
    this.waitCollectBuffArray = [];
    const reward = sXbjqRewardConfig.getEntry(data.currentBattleXbjqID);
    if (reward) {
      const list = new RewardList();
      list.add(eRewardType.buildingUpgradePointOverTime, reward.buildingUpgradePoint);
      list.add(eRewardType.talentPoint, reward.talentPoint);
      this.earn(list);
    }
    this.table.changed();
  }

  /** Moves on to the next floor. Its enemies are those that the player has already seen there. */
  gotoNext(floorID: number): void {
    const { data } = this.table;
    data.currentPassXbjqID = floorID;
    data.currentBattleXbjqID = sXbjqStageConfig.getEntry(floorID + 1)?.id ?? floorID;
    data.topPassXbjqID = Math.max(data.topPassXbjqID, floorID);
    data.currentSpawnSoldierIndexArray = data.nextSpawnSoldierIndexArray;
    data.currentSpawnSeed = data.nextSpawnSeed;
    data.nextSpawnSoldierIndexArray = data.nextSpawnSoldierIndexArray2;
    data.nextSpawnSeed = data.nextSpawnSeed2;
    this.drawGroup(2);
    this.table.changed();
    sGGame.emit(sLocalXbjqEvent.currentXbjqChanged, floorID);
    sGGame.emit(sLocalXbjqEvent.currentPassXbjqChanged, data.currentBattleXbjqID);
  }

  /** Goes back to the first floor. Does nothing if there are uncollected rewards. */
  resetXbjq(isPaid = false): void {
    if (!this.rewardList.isEmpty()) return;
    const { data } = this.table;
    data.resetTimes = this.countReset(isPaid);
    data.currentPassXbjqID = 0;
    data.currentBattleXbjqID = 1;
    data.buffValueDic = {};
    for (const ahead of groups.keys()) this.drawGroup(ahead);
    sGGame.emit(sLocalXbjqEvent.reset);
  }

  // --- the enemies ------------------------------------------------------------------------------------------

  getSpawnIndexArray(): number[] {
    return this.table.data.currentSpawnSoldierIndexArray;
  }

  getNextSpawnIndexArray(): number[] {
    return this.table.data.nextSpawnSoldierIndexArray;
  }

  getNextSpawnIndexArray2(): number[] {
    return this.table.data.nextSpawnSoldierIndexArray2;
  }

  getSpawnSeed(): number {
    return this.table.data.currentSpawnSeed;
  }

  getNextSpawnSeed(): number {
    return this.table.data.nextSpawnSeed;
  }

  getNextSpawnSeed2(): number {
    return this.table.data.nextSpawnSeed2;
  }

  /** Draws enemies as indices into the floor's `soldiers`. Empty if there is no such floor or the last one was won. */
  randomSpawner(floorID: number): number[] {
    const row = sXbjqSpawnerConfig.getEntry(floorID);
    return row && !this.isFinished() ? drawFloorKinds(row, host.random) : [];
  }

  /** Draws new enemies for the next floor to fight (`ahead` is 0) or a floor above it (1 or 2). */
  private drawGroup(ahead: number): void {
    const { data } = this.table;
    const { kinds, seed } = groups[ahead];
    data[kinds] = this.randomSpawner(data.currentBattleXbjqID + ahead);
    data[seed] = Math.floor(123456789 * host.random());
    this.table.changed();
  }

  private isValidGroup(floorID: number, group: number[]): boolean {
    const kinds = sXbjqSpawnerConfig.getEntry(floorID)?.soldiers ?? [];
    return group.length > 0 && group.every((place) => kinds[place]);
  }

  // --- bonuses ----------------------------------------------------------------------------------------------

  onAddSoldier(maxHP: number, attack: number): void {
    this.waitCollectBuffArray.push(
      { buffType: 'maxHP', buffValue: maxHP },
      { buffType: 'attack', buffValue: attack },
    );
  }

  getXbjqWaitCollectBuffArray(): XbjqBuff[] {
    return this.table.data.waitCollectBuff;
  }

  collectXbjqBuff(place: number): void {
    const { data } = this.table;
    const buff = data.waitCollectBuff[place];
    if (data.waitCollectBuff.length !== 3 || !buff) return;
    const { buffType, buffValue } = buff;
    data.buffValueDic[buffType] = (data.buffValueDic[buffType] ?? 0) + buffValue;
    data.waitCollectBuff = [];
    this.waitCollectBuffArray = [];
    this.table.changed();
    sGGame.emit(sLocalXbjqEvent.collectBuff);
  }

  getMaxHPAdd(): number {
    return this.table.data.buffValueDic.maxHP ?? 0;
  }

  getAttackAdd(): number {
    return this.table.data.buffValueDic.attack ?? 0;
  }

  // --- rewards ----------------------------------------------------------------------------------------------

  protected get waitingFloors(): number {
    return this.table.data.rewardXbjqCount;
  }

  protected set waitingFloors(count: number) {
    this.table.data.rewardXbjqCount = count;
  }

  getRewardXbjqCount(): number {
    return this.waitingFloors;
  }
}

/** Checks a saved bonus. A choice with an invalid one can't be shown, and the player could never close it. */
function isValidBuff(buff: Partial<XbjqBuff> | null): boolean {
  return (buff?.buffType === 'maxHP' || buff?.buffType === 'attack') && Number.isFinite(buff.buffValue);
}

/** Draws three of the bonuses. If there are fewer than three, some are repeated. */
function drawBuffs(buffs: readonly XbjqBuff[]): XbjqBuff[] {
  if (!buffs.length) return [];
  if (buffs.length <= 3) return [0, 1, 2].map((i) => ({ ...buffs[i % buffs.length] }));
  return shuffle(buffs).slice(0, 3);
}
