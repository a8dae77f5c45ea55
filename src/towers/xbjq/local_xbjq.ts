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

/** Part of an enemy's strength, which the hero may win. */
export interface XbjqBuff {
  buffType: 'maxHP' | 'attack';
  buffValue: number;
}

export class LocalXbjqPlayerRecord {
  oid = 0;
  /** The last floor won in this climb; 0 before the first. */
  currentPassXbjqID = 0;
  /** The floor to fight next. */
  currentBattleXbjqID = 1;
  /** The best floor ever. */
  topPassXbjqID = 0;
  rewardTypeArray: eRewardType[] = [];
  rewardIDArray: number[] = [];
  rewardCountArray: number[] = [];
  /** Floors whose rewards wait. */
  rewardXbjqCount = 0;
  /** What the hero has won in this climb. */
  buffValueDic: Partial<Record<XbjqBuff['buffType'], number>> = {};
  /** Three gains to choose from, or none. */
  waitCollectBuff: XbjqBuff[] = [];
  /** Today. */
  resetTimes = 0;
  /** Enemies of the next floor and of the two above it, as places in the pool of their floor, and where they stand. */
  currentSpawnSoldierIndexArray: number[] = [];
  currentSpawnSeed = 0;
  nextSpawnSoldierIndexArray: number[] = [];
  nextSpawnSeed = 0;
  nextSpawnSoldierIndexArray2: number[] = [];
  nextSpawnSeed2 = 0;
}

/** Where the record keeps the enemies of the next floor, and of the two above it. */
const groups = [
  { kinds: 'currentSpawnSoldierIndexArray', seed: 'currentSpawnSeed' },
  { kinds: 'nextSpawnSoldierIndexArray', seed: 'nextSpawnSeed' },
  { kinds: 'nextSpawnSoldierIndexArray2', seed: 'nextSpawnSeed2' },
] as const;

/** The rise of the little soldier: one hero climbs 99 floors and takes strength from those whom he has beaten. */
export class LocalXbjq extends RewardingTower {
  readonly maxStageID = Object.keys(sXbjqStageConfig.config).length;
  /** The strength of all enemies met since the last choice. */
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
    if (!data.waitCollectBuff.every(isGain)) data.waitCollectBuff = [];
    const { maxHP = 0, attack = 0 } = data.buffValueDic;
    if (!Number.isFinite(maxHP) || !Number.isFinite(attack)) data.buffValueDic = {};
    for (const [ahead, { kinds }] of groups.entries()) {
      if (!this.isGroupOf(data.currentBattleXbjqID + ahead, data[kinds])) this.drawGroup(ahead);
    }
  }

  // --- the climb --------------------------------------------------------------------------------------------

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

  /** The floor still is the one that was won; `gotoNext` follows. */
  onVictory(): void {
    const { data } = this.table;
    data.waitCollectBuff = drawGains(this.waitCollectBuffArray);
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

  /** All enemies come down one floor, as the player has seen them. */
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

  /** Begins anew on the first floor. Nothing happens while rewards wait. */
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

  /** Places in the floor's pool; none when there is no such floor, or when the climb is over. */
  randomSpawner(floorID: number): number[] {
    const row = sXbjqSpawnerConfig.getEntry(floorID);
    return row && !this.isFinished() ? drawFloorKinds(row, host.random) : [];
  }

  /** Sets enemies onto the floor so many above the next fight. */
  private drawGroup(ahead: number): void {
    const { data } = this.table;
    const { kinds, seed } = groups[ahead];
    data[kinds] = this.randomSpawner(data.currentBattleXbjqID + ahead);
    data[seed] = Math.floor(123456789 * host.random());
    this.table.changed();
  }

  private isGroupOf(floorID: number, group: number[]): boolean {
    const kinds = sXbjqSpawnerConfig.getEntry(floorID)?.soldiers ?? [];
    return group.length > 0 && group.every((place) => kinds[place]);
  }

  // --- gains ------------------------------------------------------------------------------------------------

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
    const gain = data.waitCollectBuff[place];
    if (data.waitCollectBuff.length !== 3 || !gain) return;
    const { buffType, buffValue } = gain;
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

/** A save may hold anything, and nobody could leave a choice that cannot be shown. */
function isGain(gain: Partial<XbjqBuff> | null): boolean {
  return (gain?.buffType === 'maxHP' || gain?.buffType === 'attack') && Number.isFinite(gain.buffValue);
}

/** Three of them by chance; where there are fewer, some come again. */
function drawGains(met: readonly XbjqBuff[]): XbjqBuff[] {
  if (!met.length) return [];
  if (met.length <= 3) return [0, 1, 2].map((i) => ({ ...met[i % met.length] }));
  return shuffle(met).slice(0, 3);
}
