import { CardOwner } from '../army/owners';
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { GameDefine } from '../data/game_define';
import { type StageRow, sStageConfig } from '../data/stage_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { StageOwner } from '../economy/owners';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { host } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { pickRandom } from '../framework/pick_random';
import { SaveTable } from '../framework/save_table';
import { BattleExtendReward } from './battle_extend_reward';
import { sLocalStageEvent } from './local_stage_event';

export { sLocalStageEvent } from './local_stage_event';

const firstStage = 1;
/** Every so many stages of an age, a chest waits; not in the first age. */
const chestInterval = 5;
/** Reward cards of a stage without rewards of its own. */
const rewardCards = 6;

export class LocalStagePlayerRecord {
  oid = 0;
  /** The first stage counts as passed from the start. */
  currentPassStageID = firstStage;
  currentBattleStageID = firstStage;
  sweepEnabled = false;
  sweepExpirationTime = 0;
  treasureChestStageID = 0;
}

/** The player's place in the campaign, and the gate of every feature that opens with a stage. */
export class LocalStage extends StageOwner {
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
  private readonly table = new SaveTable(this, 'stagePlayer', () => new LocalStagePlayerRecord());

  get stagePlayerRecord(): LocalStagePlayerRecord {
    return this.table.data;
  }

  override init(): void {
    this.walkChain();
  }

  override load(): void {
    const record = this.stagePlayerRecord;
    // A save of another version may stand on a stage that is gone.
    record.currentPassStageID = nearestStage(record.currentPassStageID);
    this.currentPassStageEntry = sStageConfig.getEntry(record.currentPassStageID)!;
    this.bindBattleStage();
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
    const points = this.localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.actionPoint);
    return points < sConstConfig.config.battleActionPoint ? 1 : 0;
  }

  /** What waits for no stage of the campaign is open. */
  isSystemIsOpened(stageID: number): boolean {
    const place = sStageConfig.getEntry(stageID)?.sortID;
    return place === undefined || this.currentPassStageEntry.sortID! >= place;
  }

  /** For good. */
  activeSweep(): void {
    if (this.stagePlayerRecord.sweepEnabled) return;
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
    const points = this.localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.actionPoint);
    return points < sConstConfig.config.battleActionPoint * times ? 2 : 0;
  }

  sweep(times = 1): number {
    const code = this.checkSweep(times);
    if (code) return code;
    const row = this.currentPassStageEntry;
    const currencies = this.localModel.getModule(LocalCurrency);
    const { actionPoint, cardUpgradePoint, buildingUpgradePoint } = sCurrencyConfig.config;
    const { battleSweep } = eReasonType;
    this.extendRewardArray = this._getRandomExtendReward(true);
    for (const card of this.extendRewardArray) card.count *= times;
    this.baseCardUpgradePoint = row.baseCardUpgradePoint * times;
    this.baseBuildingUpgradePoint = this.localModel
      .getModule(LocalReward)
      .getBuildingUpgradePointOverTime(row.baseBuildingUpgradePointOverTime * times);
    this.victoryRandomCardIndex = -1;
    currencies.use(actionPoint, sConstConfig.config.battleActionPoint * times, battleSweep);
    currencies.add(cardUpgradePoint, this.baseCardUpgradePoint, battleSweep);
    currencies.add(buildingUpgradePoint, this.baseBuildingUpgradePoint, battleSweep);
    sGGame.emit(sLocalStageEvent.sweep, row.id, times);
    return 0;
  }

  // --- reward cards -----------------------------------------------------------------------------------------

  /** A stage pays its own reward at once; without one, and for a sweep, cards are drawn. */
  _getRandomExtendReward(isSweep: boolean): BattleExtendReward[] {
    const row = isSweep ? this.currentPassStageEntry : this.currentBattleStageEntry;
    if (isSweep || !row.firstReward) return this.drawRewardCards(row);
    const rewards = RewardList.createFromString(row.firstReward);
    const { rewardList } = this.localModel
      .getModule(LocalReward)
      .takeRewardList(rewards, 1, eReasonType.battleExtendReward);
    return rewardList.getArray().map(({ type, id, count }) => {
      const card = new BattleExtendReward(type, id, count, 1);
      card.hasTaken = true;
      return card;
    });
  }

  private drawRewardCards(row: StageRow): BattleExtendReward[] {
    const multiplier = () => 1 + Math.floor(host.random() * 3);
    const drawn: BattleExtendReward[] = [];
    const cards = this.localModel.getModule(CardOwner);
    const fragment = cards.isCanRandomCardFragment(0, 0) && cards.randomCardFragment();
    if (fragment) {
      drawn.push(new BattleExtendReward(eRewardType.cardFragment, fragment.id, row.fragment, multiplier()));
    }
    while (drawn.length < rewardCards) {
      const kind = pickRandom(GameDefine.battleExtendRewardTypeArray)!;
      const amount = row[kind];
      drawn.push(
        kind === 'buildingUpgradePointOverTime'
          ? new BattleExtendReward(
              eRewardType.buildingUpgradePoint,
              0,
              this.localModel.getModule(LocalReward).getBuildingUpgradePointOverTime(amount),
              multiplier(),
            )
          : new BattleExtendReward(eRewardType[kind], 0, amount, multiplier()),
      );
    }
    if (fragment) {
      const place = Math.floor(host.random() * rewardCards);
      [drawn[0], drawn[place]] = [drawn[place], drawn[0]];
    }
    return drawn;
  }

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

/** The stage itself, else the nearest one before it on the chain, else the first. */
function nearestStage(id: number): number {
  if (sStageConfig.getEntry(id)?.sortID) return id;
  const before = Object.values(sStageConfig.config).filter((row) => row.sortID && row.id < id);
  return before.at(-1)?.id ?? firstStage;
}
