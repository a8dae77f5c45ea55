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

/** What a player can do on the day that the calendar gives a stage. */
export interface Measure {
  /** Of a stage, or of a dungeon's level. */
  id: number;
  score: number;
  /** Of the enemies' cards, for a good fight: in early stages and in dungeons. */
  level?: number;
  /** In later stages: the strength of the enemies, in percent, against which half of the battles are won. */
  strength?: number;
}

/** Up to here the level of the enemies' cards is the measure, and from then on their extra strength. */
export const lastByLevel = 49;
const highestLevel = 8;
/** Up to here a beginner finds his way. */
const lastEasyStage = 20;
/** A victory shall take so long. */
const goodSeconds = 65;
/** For each stage whose strength is about right. */
const battles = 6;
/** That a player tries against it. */
const armies = 3;
/** Parts by which the strength changes from one to the next: more and more until it is found, and then less. */
const [firstStep, lastStep] = [0.15, 0.03];
const [faster, slower] = [1.5, 0.6];
/** A battle and the way to it. */
const victorySeconds = 120;

/**
 * The plain player wins each stage on the day that the calendar gives it, whatever comes; on the way it is measured
 * what he could have won against. Which cards he gets is a matter of luck.
 */
export async function measureStages(luck: number, done: (measure: Measure) => void): Promise<void> {
  const host = await startGame(luck);
  const player = new CampaignPlayer(host, players.plain);
  const stages = sGGame.localModel.getModule(LocalStage);
  // Of the strength that stands to the one found, lately.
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

/** Before a chest. */
const isPeak = (id: number): boolean => Number(sStageConfig.config[id].name.split('-')[1]) % 5 === 0;

/** The next levels of both dungeons, as far as they are open. */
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
 * The lowest level at which a victory takes its time, or the highest at which the player loses no battle, and somebody
 * who plays without thinking no more than `patience` of three.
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

/** Whoever loses tries another army, and keeps the one that wins. */
function canWin(player: CampaignPlayer, seed: number): boolean {
  for (let tries = 0; tries < armies; tries++) {
    equipArmy(player.way);
    if (player.imagine(enumBattleType.stage, seed).isWon) return true;
    player.way++;
  }
  return false;
}

/** Each victory makes the next enemy stronger and each defeat weaker, until half of the battles are won. */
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
