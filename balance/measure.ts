import { enumBattleType } from '../src/battle/battle_type';
import { LocalBattleStage } from '../src/campaign/local_battle_stage';
import { LocalFuben } from '../src/campaign/local_fuben';
import { LocalStage } from '../src/campaign/local_stage';
import { readFubenWaves, sFubenSpawnerConfig } from '../src/data/fuben_spawner_config';
import { fubenWaves } from '../src/data/fuben_waves';
import { sStageConfig } from '../src/data/stage_config';
import { stageWaves } from '../src/data/stage_waves';
import { sGGame } from '../src/framework/g_game';
import { equipArmy } from './army_choice';
import { plannedDay } from './calendar';
import { type BattleReport, CampaignPlayer } from './campaign_player';
import { startGame } from './game';
import { type Habits, players } from './habits';
import { setStage } from './stage_table';
import { fight } from './tactics';

/** What a player can beat on the planned day of a stage. */
export interface Measure {
  /** Id of a stage or of a dungeon's level. */
  id: number;
  score: number;
  /** In early stages and dungeons: the right level of the enemies' cards. */
  level?: number;
  /** In later stages: the strength of the enemies, in percent, against which half of the battles are won. */
  strength?: number;
}

/** Up to this stage, the difficulty is set by the level of the enemies' cards, and after it by their extra strength. */
export const lastByLevel = 49;
const highestLevel = 8;
/** Up to this stage, the hasty player may lose one of three battles, and after it two. */
const lastEasyStage = 20;
/** Wanted duration of a victory. */
const goodSeconds = 65;
/** Number of battles to find the strength of a stage. Enough if the first value is about right. */
const battles = 6;
/** Number of different armies that the player tries. */
const armies = 3;
/** Relative change of the strength after a battle. It grows until the result changes, and then shrinks. */
const [firstStep, lastStep] = [0.15, 0.03];
const [faster, slower] = [1.5, 0.6];
/** Seconds for a battle and everything around it. */
const victorySeconds = 120;

/**
 * Measures for each stage which enemies the plain player could beat on its planned day. Each stage then counts as won,
 * even after a defeat. `luck` decides which cards he gets.
 */
export async function measureStages(luck: number, done: (measure: Measure) => void): Promise<void> {
  const host = await startGame(luck);
  const player = new CampaignPlayer(host, players.plain);
  const stages = sGGame.localModel.getModule(LocalStage);
  // Ratio of the found strength to the current one, for recent stages.
  let drift = 1;
  const seen = new Set<number>();
  while (!stages.isFinished()) {
    player.keepHouse();
    for (const id of openDungeons()) {
      if (seen.has(id)) continue;
      seen.add(id);
      done({ id, score: player.score, level: findDungeonLevel(player, id) });
    }
    player.tryDungeons();
    player.visitArena();
    const id = stages.getCurrentBattleStageID();
    if (player.canFight() && player.days >= plannedDay(id)) {
      const { score } = player;
      if (id <= lastByLevel) done({ id, score, level: findStageLevel(player, id) });
      else {
        const given = 100 + stageWaves[id][1];
        const strength = findStrength(player, id, given * drift);
        drift = (2 * drift + strength / given) / 3;
        done({ id, score, strength });
      }
      player.pass(victorySeconds);
      sGGame.localModel.getModule(LocalBattleStage).onVictory();
    } else if (player.isVisitOver) player.leave();
    else player.climbTower();
  }
}

/** Whether the stage is the last one before a chest. */
const isPeak = (id: number): boolean => Number(sStageConfig.config[id].name.split('-')[1]) % 5 === 0;

/** The next levels of the open dungeons. */
function openDungeons(): number[] {
  const dungeons = sGGame.localModel.getModule(LocalFuben);
  const open = [0, 1].filter(
    (track) => dungeons.isSystemIsOpened(track) && !dungeons.checkStartBattle(track),
  );
  return open.map((track) => dungeons.getCurrentBattleFubenID(track));
}

function findDungeonLevel(player: CampaignPlayer, id: number): number {
  const [given, ...waves] = fubenWaves[id];
  const set = (level: number) => {
    sFubenSpawnerConfig.config[id] = readFubenWaves(id, [level, ...waves]);
  };
  sGGame.localModel.getModule(LocalFuben).startBattle(id < 2000 ? 0 : 1);
  const found = findLevel((level, seed, habits) => {
    set(level);
    return player.imagine(enumBattleType.fuben, seed, fight(habits));
  }, 3);
  set(given);
  return found;
}

/**
 * Finds the lowest level at which a victory takes `goodSeconds`. But the plain player must not lose any battle, and the
 * hasty player at most `patience` of three.
 */
function findLevel(
  fight: (level: number, seed: number, habits: Habits) => BattleReport,
  patience: number,
): number {
  for (let level = 1; level <= highestLevel; level++) {
    const fights = [1, 2, 3].map((seed) => fight(level, seed, players.plain));
    const lost =
      patience < 3 ? [1, 2, 3].filter((seed) => !fight(level, seed, players.hasty).isWon).length : 0;
    if (fights.some(({ isWon }) => !isWon) || lost > patience) return Math.max(1, level - 1);
    if (fights.reduce((sum, { seconds }) => sum + seconds, 0) >= goodSeconds * fights.length) return level;
  }
  return highestLevel;
}

function findStageLevel(player: CampaignPlayer, id: number): number {
  const [, percent, soldiers] = stageWaves[id];
  return findLevel(
    (level, seed, habits) => {
      setStage(id, [level, percent, soldiers]);
      return player.imagine(enumBattleType.stage, seed, fight(habits));
    },
    isPeak(id) ? 3 : id <= lastEasyStage ? 1 : 2,
  );
}

/** Tries several armies, and keeps the first one that wins. */
function canWin(player: CampaignPlayer, seed: number): boolean {
  for (let tries = 0; tries < armies; tries++) {
    equipArmy(player.way);
    if (player.imagine(enumBattleType.stage, seed).isWon) return true;
    player.way++;
  }
  return false;
}

/**
 * Finds the strength of the enemies at which half of the battles are won. Makes them stronger after each victory and weaker
 * after each defeat.
 */
export function findStrength(player: CampaignPlayer, id: number, first: number, fights = battles): number {
  const [level, , soldiers] = stageWaves[id];
  let strength = first;
  let step = firstStep;
  let last: boolean | undefined;
  let isFound = false;
  const lately: number[] = [];
  for (let seed = 1; seed <= fights; seed++) {
    setStage(id, [level, strength - 100, soldiers]);
    const isWon = canWin(player, seed);
    if (last !== undefined && isWon !== last) isFound = true;
    if (isFound) step = Math.max(lastStep, isWon === last ? step : step * slower);
    else if (last !== undefined) step *= faster;
    last = isWon;
    strength *= isWon ? 1 + step : 1 / (1 + step);
    if (seed > fights / 2) lately.push(strength);
  }
  return lately.reduce((sum, value) => sum + value, 0) / lately.length;
}
