import { LocalSkillPackage } from '../army/local_skill';
import { logSpawnerErrors } from '../battle/spawner_errors';
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { type StageRow, sStageConfig } from '../data/stage_config';
import { sStageSpawnerConfig } from '../data/stage_spawner_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { StageOwner } from '../economy/owners';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { SaveTable } from '../framework/save_table';
import { storedStep } from '../framework/stored_step';
import type { BattleExtendReward } from './battle_extend_reward';
import { sLocalStageEvent } from './local_stage_event';
import { drawRewardCards, isDraw, payOwnReward, rewardOf } from './reward_cards';

export { sLocalStageEvent } from './local_stage_event';

const firstStage = 1;
/** Every so many stages of an age, a chest waits; not in the first age. */
const chestInterval = 5;

/** A sweep of which the player has not turned over a card yet. */
interface OpenSweep {
  /** Paid already; the dialog shows them. */
  baseCardUpgradePoint: number;
  baseBuildingUpgradePoint: number;
  cards: BattleExtendReward[];
}

export class LocalStagePlayerRecord {
  oid = 0;
  /** The first stage counts as passed from the start. */
  currentPassStageID = firstStage;
  currentBattleStageID = firstStage;
  sweepEnabled = false;
  sweepExpirationTime = 0;
  treasureChestStageID = 0;
  openSweep?: OpenSweep;
}

/** The player's place in the campaign, and the gate of every feature that opens with a stage. */
export class LocalStage extends StageOwner {
  static override readonly registerAfter = [LocalSkillPackage];

  currentPassStageEntry!: StageRow;
  currentBattleStageEntry!: StageRow;
  /** The last stage of the campaign. */
  maxStageID = firstStage;
  /** A new page of the world map has been reached and not yet been seen. */
  isEnterNewAgeWorldMap = false;
  /** What the last victory or sweep has paid, and its reward cards in the order in which they are shown. */
  baseCardUpgradePoint = 0;
  baseBuildingUpgradePoint = 0;
  extendRewardArray: BattleExtendReward[] = [];
  /** The card that the player took last; -1 is none. */
  victoryRandomCardIndex = -1;
  private currentTreasureChestStageID?: number;
  private readonly table = new SaveTable(this, 'stagePlayer', () => new LocalStagePlayerRecord());

  get stagePlayerRecord(): LocalStagePlayerRecord {
    return this.table.data;
  }

  private get currencies(): LocalCurrency {
    return this.localModel.getModule(LocalCurrency);
  }

  private get rewards(): LocalReward {
    return this.localModel.getModule(LocalReward);
  }

  override init(): void {
    this.walkChain();
    logSpawnerErrors('关卡出兵配置错误', Object.values(sStageSpawnerConfig.config).flat());
  }

  override load(): void {
    const record = this.stagePlayerRecord;
    // A save of another version may stand on a stage that is gone.
    record.currentPassStageID = nearestStage(record.currentPassStageID);
    record.treasureChestStageID = storedStep(record.treasureChestStageID, this.maxStageID);
    if (!isOpenSweep(record.openSweep)) delete record.openSweep;
    // Another window may have taken what this one still shows.
    this.extendRewardArray = [];
    this.currentPassStageEntry = sStageConfig.getEntry(record.currentPassStageID)!;
    this.bindBattleStage();
    this.initTreasureChest();
  }

  get currentPassStageID(): number {
    return this.stagePlayerRecord.currentPassStageID;
  }
  set currentPassStageID(id: number) {
    this.stagePlayerRecord.currentPassStageID = id;
    this.currentPassStageEntry = sStageConfig.getEntry(id)!;
    this.table.changed();
    sGGame.emit(sLocalStageEvent.currentPassStageChanged, id);
  }

  /** The next stage to fight. An id without a stage, as after the last one, stays with the stage passed last. */
  get currentBattleStageID(): number {
    return this.stagePlayerRecord.currentBattleStageID;
  }
  set currentBattleStageID(id: number) {
    this.stagePlayerRecord.currentBattleStageID = id;
    if (sStageConfig.getEntry(id)?.agePosID === 1) this.isEnterNewAgeWorldMap = true;
    this.bindBattleStage();
    this.table.changed();
    sGGame.emit(sLocalStageEvent.currentStageChanged, id);
  }

  getCurrentPassStageID(): number {
    return this.currentPassStageID;
  }

  getCurrentBattleStageID(): number {
    return this.currentBattleStageID;
  }

  isFinished(): boolean {
    return this.currentPassStageID >= this.maxStageID;
  }

  /** 0, or 1 when the player has too few action points for a battle. */
  checkStartStage(): number {
    return this.hasActionPoints(1) ? 0 : 1;
  }

  private hasActionPoints(battles: number): boolean {
    const points = this.currencies.get(sCurrencyConfig.config.actionPoint);
    return points >= sConstConfig.config.battleActionPoint * battles;
  }

  /** What waits for no stage of the campaign is open. */
  isSystemIsOpened(stageID: number): boolean {
    const place = sStageConfig.getEntry(stageID)?.sortID;
    return place === undefined || this.currentPassStageEntry.sortID! >= place;
  }

  get sweepEnabled(): boolean {
    return this.stagePlayerRecord.sweepEnabled;
  }

  /** Sweeping is part of the game from now on; `effectSweep` opens the hours in which it works. */
  activeSweep(): void {
    if (this.sweepEnabled) return;
    this.stagePlayerRecord.sweepEnabled = true;
    this.table.changed();
    sGGame.emit(sLocalStageEvent.activeSweep);
  }

  // --- sweeping: a passed stage once more, without a battle --------------------------------------------------

  /** Milliseconds for which the player may still sweep. */
  getSweepRemainEffectiveTime(): number {
    const { sweepEnabled, sweepExpirationTime } = this.stagePlayerRecord;
    return sweepEnabled ? Math.max(0, sweepExpirationTime - sGTime.timestamp()) : 0;
  }

  /** Begins that time anew; nothing happens before `activeSweep`. */
  effectSweep(): void {
    if (!this.stagePlayerRecord.sweepEnabled) return;
    const { sweepEffectiveDuration } = sConstConfig.config;
    this.stagePlayerRecord.sweepExpirationTime = sGTime.timestamp() + 1000 * sweepEffectiveDuration;
    this.table.changed();
    sGGame.emit(sLocalStageEvent.effectSweep);
  }

  /** 0, or 1 when the time has run out, or 2 with too few action points. */
  checkSweep(times = 1): number {
    if (this.getSweepRemainEffectiveTime() <= 0) return 1;
    return this.hasActionPoints(times) ? 0 : 2;
  }

  sweep(times = 1): number {
    const code = this.checkSweep(times);
    if (code) return code;
    // Only one sweep can be open: the older one pays its first card.
    if (this.reopenSweep()) this.collectOneVictoryRandomReward(0);
    const row = this.currentPassStageEntry;
    const { currencies } = this;
    const { actionPoint, cardUpgradePoint, buildingUpgradePoint } = sCurrencyConfig.config;
    const { battleSweep } = eReasonType;
    this.extendRewardArray = this._getRandomExtendReward(true);
    for (const card of this.extendRewardArray) card.count *= times;
    this.baseCardUpgradePoint = row.baseCardUpgradePoint * times;
    this.baseBuildingUpgradePoint = this.rewards.getBuildingUpgradePointOverTime(
      row.baseBuildingUpgradePointOverTime * times,
    );
    this.victoryRandomCardIndex = -1;
    const { baseCardUpgradePoint, baseBuildingUpgradePoint, extendRewardArray: cards } = this;
    this.stagePlayerRecord.openSweep = { baseCardUpgradePoint, baseBuildingUpgradePoint, cards };
    this.table.changed();
    currencies.use(actionPoint, sConstConfig.config.battleActionPoint * times, battleSweep);
    currencies.add(cardUpgradePoint, this.baseCardUpgradePoint, battleSweep);
    currencies.add(buildingUpgradePoint, this.baseBuildingUpgradePoint, battleSweep);
    sGGame.emit(sLocalStageEvent.sweep, row.id, times);
    return 0;
  }

  /** Brings back the cards of the open sweep. False when there is none. */
  reopenSweep(): boolean {
    const { openSweep } = this.stagePlayerRecord;
    if (!openSweep) return false;
    this.baseCardUpgradePoint = openSweep.baseCardUpgradePoint;
    this.baseBuildingUpgradePoint = openSweep.baseBuildingUpgradePoint;
    this.extendRewardArray = openSweep.cards;
    this.victoryRandomCardIndex = -1;
    return true;
  }

  // --- reward cards -----------------------------------------------------------------------------------------

  /** A stage pays its own reward at once; without one, and for a sweep, cards are drawn. */
  _getRandomExtendReward(isSweep: boolean): BattleExtendReward[] {
    const row = isSweep ? this.currentPassStageEntry : this.currentBattleStageEntry;
    return !isSweep && row.firstReward
      ? payOwnReward(this.localModel, row)
      : drawRewardCards(this.localModel, row);
  }

  /** The player turns one card over. */
  collectOneVictoryRandomReward(index: number): void {
    this.victoryRandomCardIndex = index;
    this.payCards(this.extendRewardArray.slice(index, index + 1));
    sGGame.emit(sLocalStageEvent.collectOneVictoryRandomReward, index);
  }

  /** All cards but the one that the player has turned over. */
  collectAllVictoryReward(): void {
    this.payCards(this.extendRewardArray.filter((_card, i) => i !== this.victoryRandomCardIndex));
    sGGame.emit(sLocalStageEvent.collectAllVictoryRReward);
  }

  private payCards(cards: BattleExtendReward[]): void {
    const open = cards.filter(({ hasTaken }) => !hasTaken);
    for (const card of open) card.hasTaken = true;
    if (this.stagePlayerRecord.openSweep?.cards === this.extendRewardArray) {
      delete this.stagePlayerRecord.openSweep;
      this.table.changed();
    }
    if (open.length) this.rewards.takeRewardList(rewardOf(open), 1, eReasonType.battleExtendReward);
  }

  /** Asked after the victory, when the next stage is the one to fight. */
  canCollectDoubleVictoryReward(): boolean {
    return this.currentBattleStageID > sConstConfig.config.collectDoubleVictoryRewardStage;
  }

  /** Pays the whole victory twice more. */
  collectDoubleVictoryReward(): void {
    if (!this.canCollectDoubleVictoryReward()) return;
    const { cardUpgradePoint, buildingUpgradePoint } = sCurrencyConfig.config;
    const { battleVictory, battleExtendReward } = eReasonType;
    this.currencies.add(cardUpgradePoint, 2 * this.baseCardUpgradePoint, battleVictory);
    this.currencies.add(buildingUpgradePoint, 2 * this.baseBuildingUpgradePoint, battleVictory);
    this.rewards.takeRewardList(rewardOf(this.extendRewardArray), 2, battleExtendReward);
    sGGame.emit(sLocalStageEvent.collectDoubleVictoryRReward);
  }

  // --- chests -----------------------------------------------------------------------------------------------

  /** The first chest that the player has not taken; none after the last one. */
  getCurrentTreasureChestStageID(): number | undefined {
    return this.currentTreasureChestStageID;
  }

  getNextTreasureChestStageID(): number | undefined {
    let row = sStageConfig.getEntry(this.stagePlayerRecord.treasureChestStageID + 1);
    while (row && !row.hasTreasureChest) row = sStageConfig.getEntry(row.id + 1);
    return row?.id;
  }

  initTreasureChest(): void {
    this.currentTreasureChestStageID = this.getNextTreasureChestStageID();
  }

  /** The same in every chest. */
  getTreasureChestRewardList(): RewardList {
    return RewardList.createFromString(sConstConfig.config.treasureChestReward);
  }

  /** 0, or 1 when there is none left, or 2 while its stage is not passed. */
  checkTakeTreasureChest(): number {
    const id = this.currentTreasureChestStageID;
    if (id === undefined) return 1;
    return this.currentPassStageID < id ? 2 : 0;
  }

  takeTreasureChest(): LocalRewardResult | undefined {
    if (this.checkTakeTreasureChest()) return undefined;
    this.stagePlayerRecord.treasureChestStageID = this.currentTreasureChestStageID!;
    this.table.changed();
    this.initTreasureChest();
    sGGame.emit(sLocalStageEvent.currentTreasureChestStageIDChanged, this.currentTreasureChestStageID);
    return this.rewards.takeRewardList(this.getTreasureChestRewardList());
  }

  // --- the chain --------------------------------------------------------------------------------------------

  private bindBattleStage(): void {
    const record = this.stagePlayerRecord;
    const entry = sStageConfig.getEntry(record.currentBattleStageID);
    if (!entry) record.currentBattleStageID = record.currentPassStageID;
    this.currentBattleStageEntry = entry ?? this.currentPassStageEntry;
  }

  /** Gives every stage of the chain its places. */
  private walkChain(): void {
    const stagesOfAge = new Map<number, number>();
    let sortID = 0;
    for (let row = sStageConfig.getEntry(firstStage); row; row = sStageConfig.getEntry(row.nextID)) {
      const agePosID = (stagesOfAge.get(row.age) ?? 0) + 1;
      stagesOfAge.set(row.age, agePosID);
      row.sortID = ++sortID;
      row.agePosID = agePosID;
      row.hasTreasureChest = agePosID % chestInterval === 0 && row.age > 1;
      this.maxStageID = row.id;
    }
  }
}

const isOpenSweep = (sweep?: OpenSweep): boolean =>
  !!sweep &&
  [sweep.baseCardUpgradePoint, sweep.baseBuildingUpgradePoint].every(Number.isFinite) &&
  isDraw(sweep.cards);

/** The stage itself, else the nearest one before it on the chain, else the first. */
function nearestStage(id: number): number {
  if (sStageConfig.getEntry(id)?.sortID) return id;
  const before = Object.values(sStageConfig.config).filter((row) => row.sortID && row.id < id);
  return before.at(-1)?.id ?? firstStage;
}
