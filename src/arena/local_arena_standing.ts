import { type ArenaDivisionRow, sArenaDivisionConfig } from '../data/arena_division_config';
import { sConstConfig } from '../data/const_config';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { SaveTable } from '../framework/save_table';
import { PlayDays } from '../platform/owners';
import { sLocalArenaEvent } from './local_arena_event';
import { LocalArenaPlayerRecord } from './local_arena_record';
import { ArenaStanding } from './owners';

/** The player's division and score in this season and in the last one. */
export abstract class LocalArenaStanding extends ArenaStanding {
  /** The last division. Players have a rank there instead of a score. */
  readonly rankDivision = Object.keys(sArenaDivisionConfig.config).length;
  protected readonly table = new SaveTable(this, 'arenaPlayer', () => new LocalArenaPlayerRecord());

  protected get record(): LocalArenaPlayerRecord {
    return this.table.data;
  }

  private get divisionEntry(): ArenaDivisionRow {
    return sArenaDivisionConfig.getEntry(this.record.division)!;
  }

  override load(): void {
    if (!sArenaDivisionConfig.getEntry(this.record.division)) this.record.division = 1;
  }

  // --- division and score -----------------------------------------------------------------------------------

  getDivision(): number {
    return this.record.division;
  }

  setDivision(division: number): void {
    if (division === this.record.division) return;
    this.record.division = division;
    this.table.changed();
    sGGame.emit(sLocalArenaEvent.divisionChanged, division);
  }

  isRankDivision(): boolean {
    return this.record.division === this.rankDivision;
  }

  getScore(): number {
    return this.record.score;
  }

  /** Score at which the next division starts. 0 in the last division. */
  getNextScore(): number {
    return sArenaDivisionConfig.getEntry(this.record.division + 1)?.score ?? 0;
  }

  /** Changes the score after a fight. Returns false in the last division, where the score doesn't count. */
  challengeComplete(isWin: boolean): boolean {
    if (this.isRankDivision()) return false;
    const { winScore = 0, loseScore = 0 } = this.divisionEntry;
    this.addScore(isWin ? winScore : -loseScore);
    return true;
  }

  /** For development. Also makes the daily rewards available again. Returns false in the last division. */
  debugAddScore(delta: number): boolean {
    this.record.yesterdayDivisionRewardTaken = false;
    this.record.yesterdayRankRewardTimestamp = 0;
    this.table.changed();
    if (this.isRankDivision()) return false;
    this.addScore(delta);
    sGGame.emit(sLocalArenaEvent.scoreChanged);
    return true;
  }

  /** The score never falls below the start of the division. One call raises the player by one division at most. */
  private addScore(delta: number): void {
    const { record, divisionEntry } = this;
    const next = sArenaDivisionConfig.getEntry(record.division + 1);
    record.score = Math.max(divisionEntry.score, record.score + delta);
    this.table.changed();
    if (!next || record.score < next.score) return;
    if (next.id === this.rankDivision) record.score = next.score;
    this.setDivision(next.id);
  }

  /** Returns true if the player has seen the congratulations for the current division. */
  checkTopDivisionShown(): boolean {
    return this.record.division <= this.record.topDivisionShown;
  }

  setTopDivisionShown(): void {
    if (this.checkTopDivisionShown()) return;
    this.record.topDivisionShown = this.record.division;
    this.table.changed();
  }

  // --- seasons ----------------------------------------------------------------------------------------------

  /** If a new season has begun, moves the player back to the first division. */
  protected enterSeason(): void {
    const { record } = this;
    const { arenaSeason } = sConstConfig.config;
    // Saves up to data version 2 have no season. They were played in season 1.
    const { launchVersion } = this.localModel.getModule(PlayDays);
    record.arenaSeason ||= launchVersion > 2 ? arenaSeason : 1;
    if (record.isSystemOpen && record.arenaSeason !== arenaSeason) {
      record.lastSeasonDivision = record.division;
      record.lastSeasonScore = record.score;
      record.newArenaSeasonShown = 0;
      record.arenaSeason = arenaSeason;
      record.seasonResetTime = sGTime.timestamp();
      record.division = 1;
      record.score = 0;
      record.topDivisionShown = 1;
    }
    this.table.changed();
  }

  getLastSeasonDivision(): number {
    return this.record.lastSeasonDivision;
  }

  getLastSeasonScore(): number {
    return this.record.lastSeasonScore;
  }

  isNewSeasonShown(): boolean {
    return !!this.record.newArenaSeasonShown;
  }

  setNewSeasonShown(): void {
    this.record.newArenaSeasonShown = 1;
    this.table.changed();
  }
}
