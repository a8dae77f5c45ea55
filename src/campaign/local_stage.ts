import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { type StageRow, sStageConfig } from '../data/stage_config';
import { LocalCurrency } from '../economy/local_currency';
import { StageOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { SaveTable } from '../framework/save_table';
import { sLocalStageEvent } from './local_stage_event';

export { sLocalStageEvent } from './local_stage_event';

const firstStage = 1;
/** Every so many stages of an age, a chest waits; not in the first age. */
const chestInterval = 5;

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
