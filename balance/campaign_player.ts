import { LocalAttribute } from '../src/army/local_attribute';
import { enumBattleType } from '../src/battle/battle_type';
import { LocalBattleStage } from '../src/campaign/local_battle_stage';
import { LocalFuben } from '../src/campaign/local_fuben';
import { LocalStage } from '../src/campaign/local_stage';
import { sCurrencyConfig } from '../src/data/currency_config';
import { LocalCurrency } from '../src/economy/local_currency';
import { node } from '../src/engine/build';
import { director } from '../src/engine/director';
import type { HeadlessHost } from '../src/engine/headless_host';
import { sGGame } from '../src/framework/g_game';
import { sGTime } from '../src/framework/g_time';
import { LocalBuildingPackage } from '../src/home/local_building_package';
import { BattlePlayer } from '../tests/support/battle_player';
import { ArenaLife, type ArenaReport } from './arena_life';
import { chooseArmy, strengthOf } from './army_choice';
import { claimQuests, collectGifts } from './gifts';
import type { Habits } from './habits';
import { build, collectCoins, keepCards } from './home_life';
import { fight } from './tactics';
import { TowerLife, type TowerReport } from './tower_life';

const { localModel } = sGGame;
const day = 86_400_000;
/** He plays for this time at each of the hours below. */
const visitSeconds = 1800;
const visitHours = [12, 19];
/** Seconds that he needs to collect and spend in the home base. */
const homeSeconds = 30;
/** Battle seconds after which he gives up. */
const longestBattle = 240;
/** Seconds of a frame. Long frames are faster to compute. */
const frameTime = 1 / 15;
/** After a defeat in a dungeon, the army's strength must grow by this factor before the next try. */
const growthToRetry = 1.03;

export interface BattleReport {
  isWon: boolean;
  seconds: number;
}

/** Plays the game in two visits a day. */
export class CampaignPlayer {
  private readonly firstMidnight = sGTime.midnight(sGTime.timestamp()).getTime();
  private visitEnd = sGTime.timestamp() + visitSeconds * 1000;
  private battles = 0;
  /** Index of the kind of army. See `chooseArmy`. */
  way = 0;
  /** The army's strength at the last defeat in each dungeon. */
  private readonly dungeonStrengths = [0, 0];
  private readonly arena = new ArenaLife();
  private readonly towers = new TowerLife();

  constructor(
    private readonly host: HeadlessHost,
    private readonly habits: Habits,
  ) {}

  /** Days since the midnight before the first visit. */
  get days(): number {
    return (sGTime.timestamp() - this.firstMidnight) / day;
  }

  get age(): number {
    return localModel.getModule(LocalBuildingPackage).getCurrentAge();
  }

  get score(): number {
    return localModel.getModule(LocalBattleStage).getBattleScore();
  }

  get strength(): number {
    return chooseArmy().reduce((sum, soldier) => sum + strengthOf(soldier), 0);
  }

  // --- time -------------------------------------------------------------------------------------------------

  get isVisitOver(): boolean {
    return sGTime.timestamp() >= this.visitEnd;
  }

  /** Advances the time to the next visit. */
  leave(): void {
    const now = sGTime.timestamp();
    const midnight = sGTime.midnight(now).getTime();
    const visits = [0, 1].flatMap((days) =>
      visitHours.map((hour) => midnight + days * day + hour * 3_600_000),
    );
    this.host.advance(visits.find((time) => time > now)! - now);
    // Lets the models handle the absence and a new day.
    localModel.update(1.5);
    this.visitEnd = sGTime.timestamp() + visitSeconds * 1000;
  }

  /** Lets time pass with the game open, so that the buildings earn. */
  pass(seconds: number): void {
    this.host.advance(seconds * 1000);
    this.earn(seconds);
  }

  private earn(seconds: number): void {
    const perSecond = localModel.getModule(LocalBuildingPackage).getTotalCollectPerSecond();
    const percent = localModel.getModule(LocalAttribute).getValue('player', 0, 'techPointExtRewardPercent');
    const { buildingUpgradePoint } = sCurrencyConfig.config;
    localModel.getModule(LocalCurrency).add(buildingUpgradePoint, (perSecond * seconds * percent) / 100);
  }

  // --- at home ----------------------------------------------------------------------------------------------

  /** Collects and spends. Stops buying when the battle score reaches the goal. */
  keepHouse(goal = Infinity): void {
    this.pass(homeSeconds);
    localModel.update(1.5);
    collectCoins();
    collectGifts();
    claimQuests();
    const most = goal === Infinity ? Infinity : 1;
    while (this.score < goal && this.spend(most)) {}
  }

  /** Makes at most `most` purchases for the home, and as many for the cards. Returns the number of purchases. */
  private spend(most: number): number {
    const { habits, way } = this;
    return build(habits, most) + (habits.keepsCards ? keepCards(way, most) : 0);
  }

  // --- battles ----------------------------------------------------------------------------------------------

  canFight(): boolean {
    return !localModel.getModule(LocalStage).checkStartStage();
  }

  fightStage(): BattleReport {
    return this.fight(enumBattleType.stage);
  }

  /** Fights a battle without rewards and without passing time. */
  imagine(mode: enumBattleType, seed: number, act = fight(this.habits)): BattleReport {
    const now = sGTime.timestamp();
    const battle = new BattlePlayer(mode, { seed, frameTime });
    while (!battle.field.hasBattleResult && battle.field.passTime < longestBattle) {
      act(battle);
      battle.step();
    }
    const report = { isWon: battle.field.isVictory, seconds: battle.field.passTime };
    // Removes the battle before its result is counted.
    director.runScene(() => node('thought'));
    sGTime.resetStartTime(now);
    return report;
  }

  /** Tries the next level of each open dungeon. */
  tryDungeons(): void {
    const dungeons = localModel.getModule(LocalFuben);
    for (const track of [0, 1]) {
      const { strength } = this;
      const isHopeless = strength < this.dungeonStrengths[track] * growthToRetry;
      if (isHopeless || !dungeons.isSystemIsOpened(track) || dungeons.startBattle(track)) continue;
      const { isWon } = this.fight(enumBattleType.fuben);
      if (isWon) dungeons.collectReward();
      this.dungeonStrengths[track] = isWon ? 0 : strength;
    }
  }

  visitArena(): ArenaReport {
    this.arena.visit(() => this.fight(enumBattleType.pvp));
    return this.arena.report;
  }

  get floors(): TowerReport {
    return this.towers.report;
  }

  /** Tries one floor. */
  climbTower(): void {
    this.towers.climb(Math.floor(this.days), (mode) => this.fight(mode));
  }

  private fight(mode: enumBattleType): BattleReport {
    const battle = new BattlePlayer(mode, { seed: ++this.battles, frameTime });
    const isWon = battle.playOut(fight(this.habits), longestBattle) ?? false;
    const seconds = battle.field.passTime;
    this.earn(seconds);
    return { isWon, seconds };
  }
}
