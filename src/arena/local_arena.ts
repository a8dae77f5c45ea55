/*
 * Keeps the daily side of the arena: opening it at a certain stage, counting the challenges, and
 * paying for yesterday's division or rank. The state lives in the record inherited from
 * LocalArenaStanding, and changes made during play are marked with table.changed() so that they
 * reach the save. Each check method returns a code, 0 for success, and the method that acts on it
 * runs the check before it touches the record. load repairs the saved counters, start enters the
 * season, and dailyClear then fixes the division on which yesterday's reward is based.
 */
import { LocalAttribute } from '../army/local_attribute';
import { LocalStage, sLocalStageEvent } from '../campaign/local_stage';
import {
  type ArenaRankRewardRow,
  getRankReward,
  sArenaDivisionRewardConfig,
} from '../data/arena_reward_config';
import { sConstConfig } from '../data/const_config';
import { sEventConfig } from '../data/event_config';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { storedStep } from '../framework/stored_step';
import { LocalHomeManPackage } from '../home/local_home_man_package';
import { sGAnalytics } from '../platform/ganalytics';
import { PlayDays } from '../platform/owners';
import { i18n } from '../ui/i18n';
import { eLocalArenaError } from './arena_error';
import { getRewardCounts, payReward } from './arena_reward';
import { sLocalArenaEvent } from './local_arena_event';
import { LocalArenaStanding } from './local_arena_standing';
import { LocalPVP } from './local_pvp';

export { eLocalArenaError } from './arena_error';
export { sLocalArenaEvent } from './local_arena_event';

const { arenaSystemOpenStage, arenaInitChallengeTimes, addArenaChallengeTimesOnce } = sConstConfig.config;

/** `errorCode` is 0 if the reward was paid. */
export interface ArenaRewardAnswer {
  errorCode: number;
  rewardResult?: LocalRewardResult;
}

/** The player's name, portrait, challenges and daily rewards in the arena. */
export class LocalArena extends LocalArenaStanding {
  override load(): void {
    super.load();
    const { record } = this;
    // The videos must be repaired first, because the limit for the challenges is derived from
    // them. If a day began with 5 challenges and a video gave 2, then 3 videos would allow at most
    // 5 + 3 * 2 = 11.
    const bought = storedStep(record.addRemainChallengeTimes, Infinity);
    const most = arenaInitChallengeTimes + bought * addArenaChallengeTimesOnce;
    record.addRemainChallengeTimes = bought;
    record.remainChallengeTimes = storedStep(record.remainChallengeTimes, most);
    // Seconds. A time in the future would block all rewards until then.
    const now = sGTime.timestamp() / 1000;
    record.yesterdayRankRewardTimestamp = Math.min(now, record.yesterdayRankRewardTimestamp);
  }

  override start(): void {
    // Fills in a portrait only where the record has none (0).
    this.record.head ||= this.getHighestGuardian();
    this.enterSeason();
    sGGame.on(sLocalStageEvent.currentPassStageChanged, this.tryOpenSystem, this);
    // The event reports later changes only. This call covers a stage that was already passed when
    // the game started.
    this.tryOpenSystem();
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  /** Also runs before the arena is open. */
  override dailyClear(): void {
    const { record } = this;
    // Both counters are reset together, since load limits the challenges by the number of videos.
    record.remainChallengeTimes = arenaInitChallengeTimes;
    record.addRemainChallengeTimes = 0;
    record.yesterdayDivisionRewardTaken = false;
    // A new season resets `division` when the game starts, just before this function runs.
    const isResetToday = !sGTime.daysBetween(record.seasonResetTime, sGTime.timestamp());
    // A player who ended the season in division 7 and was moved to 1 today is still paid for 7.
    // With a seasonResetTime of 0 the reset lies far in the past, so the current division counts.
    record.yesterdayDivision = isResetToday ? record.lastSeasonDivision : record.division;
    this.table.changed();
  }

  // --- opening ----------------------------------------------------------------------------------------------

  tryOpenSystem(): void {
    const { record } = this;
    const stage = this.localModel.getModule(LocalStage).getCurrentPassStageID();
    // Once open, the arena stays open. This return also keeps later stage changes from replacing
    // the player's name and portrait.
    if (record.isSystemOpen || stage < arenaSystemOpenStage) return;
    record.isSystemOpen = true;
    record.name = i18n.t('arena.prename') + sGTime.uuid().slice(0, 8);
    // Replaces the portrait that start chose with the guardian the player uses at this moment.
    record.head = this.localModel.getModule(LocalHomeManPackage).homeManPlayerRecord.homeManEntryID;
    // Gives the first challenges at once, without waiting for the next dailyClear.
    record.remainChallengeTimes = arenaInitChallengeTimes;
    this.table.changed();
    sGGame.emit(sLocalArenaEvent.openSystem);
  }

  isSystemOpen(): boolean {
    return this.record.isSystemOpen;
  }

  // --- name and portrait ------------------------------------------------------------------------------------

  getName(): string {
    return this.record.name;
  }

  setName(name: string): void {
    if (name === this.record.name) return;
    this.record.name = name;
    this.table.changed();
    sGGame.emit(sLocalArenaEvent.nameChanged, name);
  }

  /** Id of a guardian, 0 for none. */
  getHead(): number {
    return this.record.head;
  }

  setHead(head: number): void {
    if (head === this.record.head) return;
    this.record.head = head;
    this.table.changed();
    sGGame.emit(sLocalArenaEvent.headChanged, head);
  }

  private getHighestGuardian(): number {
    const own = this.localModel
      .getModule(LocalHomeManPackage)
      .getHomeMen()
      .filter(({ active }) => active);
    // Takes the highest id among the active guardians. The 1 is the result when there are none,
    // where Math.max would otherwise return -Infinity.
    return Math.max(1, ...own.map(({ cid }) => cid));
  }

  // --- challenges -------------------------------------------------------------------------------------------

  checkChallenge(): eLocalArenaError {
    // The first failing test decides the code, so a player without challenges is told that before
    // anything about his division or team.
    if (this.record.remainChallengeTimes <= 0) return eLocalArenaError.challenge_notEnoughTimes;
    if (this.isRankDivision()) return eLocalArenaError.challenge_isRankDivision;
    const team = this.localModel.getModule(LocalPVP).getSoldierArray();
    return team.length ? eLocalArenaError.ok : eLocalArenaError.challenge_noSoldierArray;
  }

  /** Uses up one challenge. Fails in the last division, where `ClientArena` starts the challenges. */
  startChallenge(): eLocalArenaError {
    const code = this.checkChallenge();
    if (code) return code;
    // Doesn't send an event itself, so the one below is needed, and it comes after the subtraction
    // to carry the new count.
    this.manualSubRemainChallengeTimes();
    sGAnalytics.reportAnalytics(sEventConfig.config.startChallengeArena, {
      days: this.localModel.getModule(PlayDays).getPlayDayCountForReport(),
      division: String(this.record.division),
      rank: '',
      currentPassStage: String(this.localModel.getModule(LocalStage).getCurrentPassStageID()),
    });
    sGGame.emit(sLocalArenaEvent.remainChallengeTimesChanged, this.record.remainChallengeTimes);
    return code;
  }

  /** Uses up one challenge without any check. */
  manualSubRemainChallengeTimes(): void {
    // The caller makes sure that a challenge is left. From 0 this would go to -1, which
    // checkChallenge also treats as none left.
    this.record.remainChallengeTimes--;
    this.table.changed();
  }

  getRemainChallengeTimes(): number {
    return this.record.remainChallengeTimes;
  }

  checkAddRemainChallengeTimes(): eLocalArenaError {
    // Tests for "at least" and not "equal", because the limit is an attribute and can drop below
    // the number of videos already watched.
    return this.record.addRemainChallengeTimes >= this.moreArenaChallengeAdTimes
      ? eLocalArenaError.addRemainChallengeTimes_notEnoughTimes
      : eLocalArenaError.ok;
  }

  /** Call it after the player has watched a video. */
  addRemainChallengeTimes(): eLocalArenaError {
    const code = this.checkAddRemainChallengeTimes();
    if (code) return code;
    const { record } = this;
    // This step and the count of videos belong together. If only the challenges grew, load would
    // find more of them than its limit allows.
    record.remainChallengeTimes += addArenaChallengeTimesOnce;
    record.addRemainChallengeTimes++;
    this.table.changed();
    sGGame.emit(sLocalArenaEvent.remainChallengeTimesChanged, record.remainChallengeTimes);
    sGGame.emit(sLocalArenaEvent.addRemainChallengeTimesChanged, record.addRemainChallengeTimes);
    return code;
  }

  getAddRemainChallengeTimes(): number {
    return this.record.addRemainChallengeTimes;
  }

  getMaxAddRemainChallengeTimes(): number {
    return this.moreArenaChallengeAdTimes;
  }

  getRemainAddRemainChallengeTimes(): number {
    // Stays at 0 if the limit has dropped below the number already used.
    return Math.max(0, this.moreArenaChallengeAdTimes - this.record.addRemainChallengeTimes);
  }

  /** How many videos a day give more challenges. Higher VIP levels allow more. */
  get moreArenaChallengeAdTimes(): number {
    return this.localModel.getModule(LocalAttribute).getValue('player', 0, 'moreArenaChallengeAdTimes');
  }

  // --- reward for yesterday's division ------------------------------------------------------------------------

  isYesterdayRankDivision(): boolean {
    return this.record.yesterdayDivision === this.rankDivision;
  }

  checkTakeReward(): eLocalArenaError {
    if (this.record.yesterdayDivisionRewardTaken) return eLocalArenaError.takeReward_alreadyTakenReward;
    // The last division is paid by rank through takeRankReward, which demands exactly this case.
    // So yesterday's division allows one of the two rewards, never both.
    if (this.isYesterdayRankDivision()) return eLocalArenaError.takeReward_isRankDivision;
    return sArenaDivisionRewardConfig.getEntry(this.record.yesterdayDivision)
      ? eLocalArenaError.ok
      : eLocalArenaError.takeReward_illegalDivision;
  }

  takeReward(double = false): ArenaRewardAnswer {
    const errorCode = this.checkTakeReward();
    if (errorCode) return { errorCode };
    // checkTakeReward has already found this row, hence the `!`.
    const row = sArenaDivisionRewardConfig.getEntry(this.record.yesterdayDivision)!;
    // Set before paying, so that another call made while payReward runs is refused.
    this.record.yesterdayDivisionRewardTaken = true;
    this.table.changed();
    return { errorCode, rewardResult: payReward(this.localModel, row, double) };
  }

  hasRewardTaken(): boolean {
    return this.record.yesterdayDivisionRewardTaken;
  }

  /** See `getRewardCounts`. Empty if there is no reward. */
  getRewardCountArray(): number[] {
    // Ignores whether the reward was taken, so the amounts can still be shown afterwards.
    const row = sArenaDivisionRewardConfig.getEntry(this.record.yesterdayDivision);
    return row ? getRewardCounts(this.localModel, row) : [];
  }

  // --- reward for yesterday's rank; `ClientArena` knows the rank and the day ----------------------------------

  checkTakeRankReward(dayStamp: number): eLocalArenaError {
    if (this.hasRankRewardTaken(dayStamp)) return eLocalArenaError.takeRankReward_alreadyTakenReward;
    return this.isYesterdayRankDivision()
      ? eLocalArenaError.ok
      : eLocalArenaError.takeRankReward_notRankDivision;
  }

  /**
   * The rank is not checked here; it goes to getRankReward as it is. dayStamp must be in seconds,
   * like the stored timestamp.
   */
  takeRankReward(rank: number, dayStamp: number, double = false): ArenaRewardAnswer {
    const errorCode = this.checkTakeRankReward(dayStamp);
    if (errorCode) return { errorCode };
    // Stores the day itself instead of a flag, so dailyClear has nothing to reset for this reward.
    this.record.yesterdayRankRewardTimestamp = dayStamp;
    this.table.changed();
    return { errorCode, rewardResult: payReward(this.localModel, this.getRewardEntryByRank(rank), double) };
  }

  hasRankRewardTaken(dayStamp: number): boolean {
    // Earlier days count as taken too. With 172800 stored, 172800 and anything before it are
    // refused, while the next midnight, 259200, is open.
    return dayStamp <= this.record.yesterdayRankRewardTimestamp;
  }

  getRankRewardCountArray(rank: number): number[] {
    return getRewardCounts(this.localModel, this.getRewardEntryByRank(rank));
  }

  getRewardEntryByRank(rank: number): ArenaRankRewardRow {
    return getRankReward(rank);
  }
}
