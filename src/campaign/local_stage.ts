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
/** Number of stages from one chest to the next. The first age has no chests. */
const chestInterval = 5;

/** A sweep after which the player hasn't chosen a card yet. */
interface OpenSweep {
  /** Both amounts are already paid. The dialog shows them. */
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

/** The player's progress in the campaign, with sweeps and chests. Also decides which features are open. */
export class LocalStage extends StageOwner {
  static override readonly registerAfter = [LocalSkillPackage];

  currentPassStageEntry!: StageRow;
  currentBattleStageEntry!: StageRow;
  /** The last stage of the campaign. */
  maxStageID = firstStage;
  /** True if the player has reached a new age on the world map, and the page hasn't announced it yet. */
  isEnterNewAgeWorldMap = false;
  /** Card and building points that the last victory or sweep has paid. */
  baseCardUpgradePoint = 0;
  baseBuildingUpgradePoint = 0;
  /** Reward cards of the last victory or sweep, in the order in which they are shown. */
  extendRewardArray: BattleExtendReward[] = [];
  /** Index of the card that the player has chosen last, or -1. */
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
    this.numberStages();
    logSpawnerErrors('关卡出兵配置错误', Object.values(sStageSpawnerConfig.config).flat());
  }

  override load(): void {
    const record = this.stagePlayerRecord;
    // A save of another version may contain a stage that doesn't exist here.
    record.currentPassStageID = nearestStage(record.currentPassStageID);
    record.treasureChestStageID = storedStep(record.treasureChestStageID, this.maxStageID);
    if (!isOpenSweep(record.openSweep)) delete record.openSweep;
    // Another window may have taken the cards that this one still shows.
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

  /** Id of the stage of the next battle. When all stages are passed, it stays at the last one. */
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

  /** Returns 0 if the player has enough action points for a battle, otherwise 1. */
  checkStartStage(): number {
    return this.hasActionPoints(1) ? 0 : 1;
  }

  private hasActionPoints(battles: number): boolean {
    const points = this.currencies.get(sCurrencyConfig.config.actionPoint);
    return points >= sConstConfig.config.battleActionPoint * battles;
  }

  /** True if the player has passed the stage, or if it doesn't exist. */
  isSystemIsOpened(stageID: number): boolean {
    const place = sStageConfig.getEntry(stageID)?.sortID;
    return place === undefined || this.currentPassStageEntry.sortID! >= place;
  }

  get sweepEnabled(): boolean {
    return this.stagePlayerRecord.sweepEnabled;
  }

  /** Unlocks sweeping permanently. `effectSweep` then allows it for a limited time. */
  activeSweep(): void {
    if (this.sweepEnabled) return;
    this.stagePlayerRecord.sweepEnabled = true;
    this.table.changed();
    sGGame.emit(sLocalStageEvent.activeSweep);
  }

  // --- sweeping: pays a passed stage again, without a battle ------------------------------------------------

  /** Milliseconds for which the player can still sweep. */
  getSweepRemainEffectiveTime(): number {
    const { sweepEnabled, sweepExpirationTime } = this.stagePlayerRecord;
    return sweepEnabled ? Math.max(0, sweepExpirationTime - sGTime.timestamp()) : 0;
  }

  /** Starts the time for sweeps again, with its full length. Does nothing before `activeSweep`. */
  effectSweep(): void {
    if (!this.stagePlayerRecord.sweepEnabled) return;
    const { sweepEffectiveDuration } = sConstConfig.config;
    this.stagePlayerRecord.sweepExpirationTime = sGTime.timestamp() + 1000 * sweepEffectiveDuration;
    this.table.changed();
    sGGame.emit(sLocalStageEvent.effectSweep);
  }

  /** Returns 0 if a sweep is possible, 1 if the player has no time left for sweeps, 2 if he has too few action points. */
  checkSweep(times = 1): number {
    if (this.getSweepRemainEffectiveTime() <= 0) return 1;
    return this.hasActionPoints(times) ? 0 : 2;
  }

  sweep(times = 1): number {
    const code = this.checkSweep(times);
    if (code) return code;
    // Only one sweep can be open, so an older one now pays its first card.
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

  /** Restores the cards of the open sweep. Returns false if there is none. */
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

  /** Pays a stage's own reward immediately. Draws random cards for a sweep, or if the stage has no reward. */
  _getRandomExtendReward(isSweep: boolean): BattleExtendReward[] {
    const row = isSweep ? this.currentPassStageEntry : this.currentBattleStageEntry;
    return !isSweep && row.firstReward
      ? payOwnReward(this.localModel, row)
      : drawRewardCards(this.localModel, row);
  }

  /** Pays the card that the player has chosen. */
  collectOneVictoryRandomReward(index: number): void {
    this.victoryRandomCardIndex = index;
    this.payCards(this.extendRewardArray.slice(index, index + 1));
    sGGame.emit(sLocalStageEvent.collectOneVictoryRandomReward, index);
  }

  /** Pays all cards except the chosen one. */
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

  /** Call it after a victory, when `currentBattleStageID` is already the next stage. */
  canCollectDoubleVictoryReward(): boolean {
    return this.currentBattleStageID > sConstConfig.config.collectDoubleVictoryRewardStage;
  }

  /** Pays twice the rewards of the victory, in addition to those that the player already has. */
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

  /** Stage of the first chest that the player hasn't taken. Undefined after the last chest. */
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

  /** All chests have the same rewards. */
  getTreasureChestRewardList(): RewardList {
    return RewardList.createFromString(sConstConfig.config.treasureChestReward);
  }

  /** Returns 0 if the next chest can be taken, 1 if there is none, and 2 if its stage isn't passed. */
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

  // --- the order of the stages ------------------------------------------------------------------------------

  private bindBattleStage(): void {
    const record = this.stagePlayerRecord;
    const entry = sStageConfig.getEntry(record.currentBattleStageID);
    if (!entry) record.currentBattleStageID = record.currentPassStageID;
    this.currentBattleStageEntry = entry ?? this.currentPassStageEntry;
  }

  /** Follows `nextID` from the first stage. Sets the position of each stage, and whether it has a chest. */
  private numberStages(): void {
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

/** Returns `id` if the campaign has this stage, otherwise the nearest stage before it, or the first stage. */
function nearestStage(id: number): number {
  if (sStageConfig.getEntry(id)?.sortID) return id;
  const before = Object.values(sStageConfig.config).filter((row) => row.sortID && row.id < id);
  return before.at(-1)?.id ?? firstStage;
}
