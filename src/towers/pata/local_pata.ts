import { LocalAttribute } from '../../army/local_attribute';
import { logSpawnerErrors } from '../../battle/spawner_errors';
import { LocalStage } from '../../campaign/local_stage';
import { readLineup } from '../../cards/lineup/lineup';
import { sConstConfig } from '../../data/const_config';
import { type PataBuffRow, sPataBuffConfig } from '../../data/pata_buff_config';
import { type FloorRow, sPataConfig } from '../../data/pata_config';
import { sPataRewardConfig } from '../../data/pata_reward_config';
import { sPataSpawnerConfig } from '../../data/pata_spawner_config';
import { LocalReward } from '../../economy/local_reward';
import { eReasonType } from '../../economy/reason_type';
import { RewardList } from '../../economy/reward_list';
import { eRewardType } from '../../economy/reward_type';
import { sGGame } from '../../framework/g_game';
import { SaveTable } from '../../framework/save_table';
import { mendFloors } from '../mend_floors';
import { RewardingTower } from '../rewarding_tower';
import { sLocalPataEvent } from './local_pata_event';
import { drawPataBuffs, offerSize } from './pata_offer';

export { sLocalPataEvent } from './local_pata_event';

/** The gifts offered after a floor. `selectedArray[i]` is true if the player took gift i. */
export interface HistoryBuff {
  pataID: number;
  buffIDArray: number[];
  selectedArray: boolean[];
}

export class LocalPataPlayerRecord {
  oid = 0;
  /** Last floor won since the last reset. 0 before the first victory. */
  currentPassPataID = 0;
  /** Next floor to fight. */
  currentBattlePataID = 1;
  /** Floors won since the last reset. */
  comboTimes = 0;
  /** Highest floor ever won. */
  topPassPataID = 0;
  /** The team, in the order in which the soldiers enter the battle. */
  soldierArray: number[] = [];
  rewardTypeArray: eRewardType[] = [];
  rewardIDArray: number[] = [];
  rewardCountArray: number[] = [];
  /** Number of floors with uncollected rewards. */
  rewardPataCount = 0;
  /** Gifts taken since the last reset. */
  buffArray: number[] = [];
  /** Three gifts to choose from, or empty. */
  waitCollectBuffArray: number[] = [];
  /** Number of resets today. */
  resetTimes = 0;
  spawnSoldierIndexArray: number[] = [];
  /** By floor. */
  historyBuffDic: Record<number, HistoryBuff> = {};
}

/** Attribute slot for the bonuses of the gifts. */
const attributeSlot = 'pata';
const initialSlots = 3;
/** Percentages in the order of the list on the screen. */
const shownAttributes = [
  'pataAllSoldierMaxHPAddPercent',
  'pataAllSoldierAttackIntervalAddPercent',
  'pataAllSoldierAttackAddPercent',
  'pataMeleeSoldierMaxHPAddPercent',
  'pataRangeSoldierMaxHPAddPercent',
  'pataAirSoldierMaxHPAddPercent',
  'pataMeleeSoldierAttackAddPercent',
  'pataRangeSoldierAttackAddPercent',
  'pataAirSoldierAttackAddPercent',
  'pataMeleeSoldierAttackIntervalAddPercent',
  'pataRangeSoldierAttackIntervalAddPercent',
  'pataAirSoldierAttackIntervalAddPercent',
];

/** The dungeon of time. It has 200 floors, and each one gives a gift that lasts until the reset. */
export class LocalPata extends RewardingTower {
  readonly maxStageID = Object.keys(sPataConfig.config).length;
  protected readonly table = new SaveTable(this, 'pataPlayer', () => new LocalPataPlayerRecord());
  protected readonly payments = {
    1: { reason: eReasonType.collectInPata, event: sLocalPataEvent.collectReward },
    2: { reason: eReasonType.collectInPataWithAD, event: sLocalPataEvent.collectDoubleReward },
  };

  private get attributes(): LocalAttribute {
    return this.localModel.getModule(LocalAttribute);
  }

  override init(): void {
    logSpawnerErrors('爬塔出兵配置不存在', Object.values(sPataSpawnerConfig.config));
  }

  override load(): void {
    const { data } = this.table;
    const floors = {
      won: data.currentPassPataID,
      next: data.currentBattlePataID,
      best: data.topPassPataID,
    };
    const { won, next, best } = mendFloors(floors, this.maxStageID);
    Object.assign(data, { currentPassPataID: won, currentBattlePataID: next, topPassPataID: best });
    data.buffArray = data.buffArray.filter(sPataBuffConfig.getEntry);
    if (!isOffer(data.waitCollectBuffArray)) data.waitCollectBuffArray = [];
    for (const [floor, choice] of Object.entries(data.historyBuffDic)) {
      if (!isOffer(choice?.buffIDArray) || !Array.isArray(choice.selectedArray)) {
        delete data.historyBuffDic[Number(floor)];
      }
    }
    // In early versions soldier 100001 had the id 1.
    const oldIndex = data.soldierArray.indexOf(1);
    if (oldIndex >= 0) {
      data.soldierArray[oldIndex] = 100001;
      this.table.changed();
    }
    data.soldierArray = readLineup(data.soldierArray);
  }

  override start(): void {
    super.start();
    for (const id of this.table.data.buffArray) this.applyBuff(id, 1);
  }

  // --- floors -----------------------------------------------------------------------------------------------

  isSystemIsOpened(): boolean {
    return this.localModel.getModule(LocalStage).isSystemIsOpened(sConstConfig.config.pataUnlockStage);
  }

  get currentBattlePataEntry(): FloorRow {
    return sPataConfig.getEntry(this.table.data.currentBattlePataID)!;
  }

  getCurrentBattlePataID(): number {
    return this.table.data.currentBattlePataID;
  }

  getCurrentPassPataID(): number {
    return this.table.data.currentPassPataID;
  }

  getTopPassPataID(): number {
    return this.table.data.topPassPataID;
  }

  getComboTimes(): number {
    return this.table.data.comboTimes;
  }

  isFinished(): boolean {
    return this.table.data.currentPassPataID >= this.maxStageID;
  }

  /** Call it before `gotoNext()`, because the rewards depend on the floor that was won. */
  onVictory(): void {
    this.table.data.waitCollectBuffArray = drawPataBuffs(
      this.localModel,
      this.table.data.soldierArray,
      this.getPataSlotCount(),
    );
    this._randomReward();
    this.table.changed();
  }

  gotoNext(floorID: number): void {
    const { data } = this.table;
    data.currentPassPataID = floorID;
    data.comboTimes++;
    data.currentBattlePataID = sPataConfig.getEntry(floorID + 1)?.id ?? floorID;
    data.topPassPataID = Math.max(data.topPassPataID, floorID);
    this.table.changed();
    sGGame.emit(sLocalPataEvent.currentPataChanged, floorID);
    sGGame.emit(sLocalPataEvent.currentPassPataChanged, data.currentBattlePataID);
  }

  /** Goes back to the first floor. Does nothing if there are uncollected rewards. */
  resetPata(isPaid = false): void {
    if (!this.rewardList.isEmpty()) return;
    const { data } = this.table;
    for (const id of data.buffArray) this.applyBuff(id, -1);
    const { topPassPataID } = data;
    const resetTimes = this.countReset(isPaid);
    Object.assign(data, new LocalPataPlayerRecord(), { topPassPataID, resetTimes });
    this.table.changed();
  }

  // --- the team ---------------------------------------------------------------------------------------------

  getPataSlotCount(): number {
    return this.attributes.getValue('player', 0, 'pataSlotCount');
  }

  getSoldierArray(): number[] {
    return [...this.table.data.soldierArray];
  }

  confirmSoldierArray(soldiers: number[]): void {
    this.table.data.soldierArray = [...soldiers];
    this.table.changed();
    sGGame.emit(sLocalPataEvent.soldierArrayChanged);
  }

  // --- gifts ------------------------------------------------------------------------------------------------

  getPataWaitCollectBuffArray(): number[] {
    return this.table.data.waitCollectBuffArray;
  }

  collectPataBuff(place: number): void {
    if (this.getPataWaitCollectBuffArray()[place]) this.takeBuffs((i) => i === place);
  }

  collectPataAllBuff(): void {
    this.takeBuffs(() => true);
  }

  private takeBuffs(isTaken: (place: number) => boolean): void {
    const { data } = this.table;
    const offer = data.waitCollectBuffArray;
    if (offer.length !== offerSize) return;
    const taken = offer.filter((_id, i) => isTaken(i));
    for (const id of taken) this.applyBuff(id, 1);
    data.buffArray = [...data.buffArray, ...taken];
    data.waitCollectBuffArray = [];
    const pataID = data.currentPassPataID;
    data.historyBuffDic[pataID] = {
      pataID,
      buffIDArray: offer,
      selectedArray: offer.map((_id, i) => isTaken(i)),
    };
    this.table.changed();
  }

  /** Adds the bonus of a gift, or removes it if `sign` is -1. */
  private applyBuff(id: number, sign: 1 | -1): void {
    const buff = sPataBuffConfig.getEntry(id);
    if (!buff) return;
    const { attributeObjectType, attributeObjectID, attributeType, attributePos, attributeValue } = buff;
    this.attributes.addPosValue(
      attributeObjectType,
      attributeObjectID,
      attributeSlot,
      attributeType,
      attributePos,
      sign * attributeValue,
    );
  }

  /** The choices from floor 1 up to the first floor without a choice. */
  getHistoryBuffArray(): HistoryBuff[] {
    const choices = this.table.data.historyBuffDic;
    const shown: HistoryBuff[] = [];
    while (choices[shown.length + 1]) shown.push(choices[shown.length + 1]);
    return shown;
  }

  getBuffStatSlotCount(): number {
    return this.getPataSlotCount() - initialSlots;
  }

  /** Percentages by attribute id, without zeros. */
  getBuffStatAttributeArray(): Map<string, number> {
    const values = shownAttributes.map(
      (id) => [id, cutDecimals(this.attributes.getValue('player', 0, id))] as const,
    );
    return new Map(values.filter(([, value]) => value > 0));
  }

  /** Extra stars by gift id, without zeros. */
  getBuffStatAddStar(): Map<number, number> {
    const starsOf = ({ attributeObjectID }: PataBuffRow) =>
      this.attributes.getValue('soldier', attributeObjectID, 'pataAddStar');
    const buffs = Object.values(sPataBuffConfig.config).filter((row) => row.attributeType === 'pataAddStar');
    return new Map(buffs.map((row) => [row.id, starsOf(row)] as const).filter(([, stars]) => stars > 0));
  }

  // --- rewards ----------------------------------------------------------------------------------------------

  protected get waitingFloors(): number {
    return this.table.data.rewardPataCount;
  }

  protected set waitingFloors(count: number) {
    this.table.data.rewardPataCount = count;
  }

  getRewardPataCount(): number {
    return this.waitingFloors;
  }

  private _randomReward(): void {
    const row = sPataRewardConfig.getEntry(this.getCurrentBattlePataID());
    if (!row) return;
    const list = new RewardList();
    list.add(eRewardType.buildingUpgradePointOverTime, row.buildingUpgradePoint);
    if (row.packID) this.localModel.getModule(LocalReward).addPataPackReward(list, row.packID, row.count);
    else list.add(eRewardType.cardUpgradePoint, row.count);
    this.earn(list);
  }
}

const isOffer = (gifts: unknown): boolean =>
  Array.isArray(gifts) && gifts.length === offerSize && gifts.every(sPataBuffConfig.getEntry);

/** Rounds down to two decimals. `toFixed` removes the rounding errors of sums first. */
function cutDecimals(value: number): number {
  return Math.floor(Number((value * 100).toFixed(4))) / 100;
}
