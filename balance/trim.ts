import { LocalBattleStage } from '../src/battle/modes/local_battle_stage';
import { LocalStage } from '../src/campaign/local_stage';
import { readStageWaves, sStageSpawnerConfig } from '../src/data/stage_spawner_config';
import { type StageWaves, stageWaves } from '../src/data/stage_waves';
import { sGGame } from '../src/framework/g_game';
import { plannedDay } from './calendar';
import { CampaignPlayer } from './campaign_player';
import { startGame } from './game';
import { players } from './habits';

/** A stage as strong as the plain player can just beat on its day. */
export interface Limit {
  id: number;
  level: number;
  percent: number;
  /** The player's, on that day. */
  score: number;
  age: number;
}

/** Up to here the level of the enemies' cards is the measure, and from then on their extra strength. */
export const lastByLevel = 49;
/** For each stage. */
const battles = 24;
/** Parts by which the strength changes from one to the next. */
const [firstStep, lastStep] = [0.25, 0.03];
/** A battle and the way to it. */
const victorySeconds = 120;

/**
 * The plain player wins each stage on the day that the calendar gives it, whatever comes; on the way the limit of every
 * stage is found. Which cards he gets is a matter of luck.
 */
export async function findLimits(luck: number, done: (limit: Limit) => void): Promise<void> {
  const host = await startGame(luck);
  const player = new CampaignPlayer(host, players.plain);
  const stages = sGGame.localModel.getModule(LocalStage);
  while (!stages.isFinished()) {
    player.keepHouse();
    player.tryDungeons();
    const id = stages.getCurrentBattleStageID();
    if (player.canFight() && player.days >= plannedDay(id)) {
      done({ ...findLimit(player, id), score: player.score, age: player.age });
      player.pass(victorySeconds);
      sGGame.localModel.getModule(LocalBattleStage).onVictory();
    } else if (player.isVisitOver) player.leave();
  }
}

export function findLimit(player: CampaignPlayer, id: number): Pick<Limit, 'id' | 'level' | 'percent'> {
  const [level, percent, text] = stageWaves[id];
  const isWon = (seed: number, ...waves: StageWaves): boolean => {
    sStageSpawnerConfig.config[id] = readStageWaves(id, waves);
    return player.imagineStage(seed).isWon;
  };
  if (id > lastByLevel) {
    const strength = climb(100 + percent, (value, seed) => isWon(seed, level, value - 100, text));
    return { id, level, percent: Math.max(0, Math.round(strength - 100)) };
  }
  const levels = [8, 7, 6, 5, 4, 3, 2, 1];
  const mostlyWon = (value: number) =>
    [1, 2, 3].filter((seed) => isWon(seed, value, percent, text)).length > 1;
  return { id, percent, level: levels.find(mostlyWon) ?? 1 };
}

/**
 * The strength at which half of the battles are won: each victory makes the next enemy stronger and each defeat weaker,
 * by less and less.
 */
function climb(guess: number, isWon: (strength: number, seed: number) => boolean): number {
  let strength = guess;
  let step = firstStep;
  let last: boolean | undefined;
  const lately: number[] = [];
  for (let seed = 1; seed <= battles; seed++) {
    const won = isWon(strength, seed);
    if (last !== undefined && won !== last) step = Math.max(lastStep, step * 0.6);
    last = won;
    strength *= won ? 1 + step : 1 / (1 + step);
    if (seed > battles / 2) lately.push(strength);
  }
  return lately.reduce((sum, value) => sum + value, 0) / lately.length;
}
