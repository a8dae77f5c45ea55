import { LocalStage } from '../src/campaign/local_stage';
import { sStageConfig } from '../src/data/stage_config';
import { stageWaves } from '../src/data/stage_waves';
import { sGGame } from '../src/framework/g_game';
import type { ArenaReport } from './arena_life';
import { CampaignPlayer } from './campaign_player';
import { type Save, saveGame, startGame } from './game';
import type { Habits } from './habits';
import type { TowerReport } from './tower_life';

/** The victory in a stage. */
export interface StageReport {
  id: number;
  tries: number;
  /** Duration of the won battle. */
  seconds: number;
  score: number;
  recommended: number;
  strength: number;
  age: number;
  day: number;
  /** Days since the previous victory. */
  waited: number;
  /** Extra strength of the enemies. */
  percent: number;
  /** The save before this victory, if requested. */
  life?: Life;
  // The progress before this victory.
  arena: ArenaReport;
  towers: TowerReport;
}

/** A player's save before a stage. */
export interface Life {
  id: number;
  save: Save;
  /** Index of the kind of army. See `chooseArmy`. */
  way: number;
}

/** Days without a victory after which the player gives up. */
const patience = 14;
/** Maximum number of tries in a row. After that, he waits until the army has grown or his next visit begins. */
const triesInARow = 6;
/** Number of defeats in a stage after which the player tries another army. */
const triesOfAWay = 2;
const growthToRetry = 1.01;

/** Plays the whole campaign, or until the player gives up. */
export async function playCampaign(
  habits: Habits,
  luck: number,
  done: (stage: StageReport) => void,
  { lastStage = Infinity, onDefeat = (_stage: number, _days: number): void => {}, keepsLives = false } = {},
): Promise<void> {
  const host = await startGame(luck);
  const player = new CampaignPlayer(host, habits);
  const stages = sGGame.localModel.getModule(LocalStage);
  let lastVictory = player.days;
  let tries = 0;
  let triesNow = 0;
  let lostWith = 0;
  let lostScore = 0;
  const hasMore = () => !stages.isFinished() && stages.getCurrentBattleStageID() <= lastStage;
  while (hasMore() && player.days - lastVictory < patience) {
    const id = stages.getCurrentBattleStageID();
    const recommended = sStageConfig.config[id].recommendBattleScore;
    const goal = habits.followsScores ? Math.max(recommended, lostScore + 1) : undefined;
    player.keepHouse(goal);
    player.tryDungeons();
    const arena = player.visitArena();
    const { strength, score, age, floors: towers } = player;
    if (strength > lostWith * growthToRetry) triesNow = 0;
    const isReady = goal ? score >= goal : triesNow < triesInARow;
    if (player.canFight() && isReady) {
      const life = keepsLives ? { id, save: saveGame(host), way: player.way } : undefined;
      const { isWon, seconds } = player.fightStage();
      tries++;
      triesNow++;
      lostWith = strength;
      lostScore = score;
      const { days: day } = player;
      const waited = day - lastVictory;
      if (!isWon) {
        if (tries % triesOfAWay === 0) player.way++;
        onDefeat(id, waited);
      } else {
        const [, percent] = stageWaves[id];
        const army = { score, strength, age, arena, towers };
        done({ id, tries, seconds, recommended, day, waited, percent, life, ...army });
        lastVictory = day;
        tries = triesNow = lostWith = lostScore = 0;
      }
    } else player.climbTower();
    if (player.isVisitOver) {
      player.leave();
      triesNow = 0;
    }
  }
}
