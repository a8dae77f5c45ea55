import { enumBattleType } from '../src/battle/battle_type';
import { LocalStage } from '../src/campaign/local_stage';
import { sGGame } from '../src/framework/g_game';
import { equipArmy } from './army_choice';
import { type BattleReport, CampaignPlayer } from './campaign_player';
import { startGame } from './game';
import { players } from './habits';
import type { Life } from './play';

/** How somebody fights a stage. */
export interface Beat {
  plain: BattleReport[];
  /** Who spends at once whatever he has: his thumb has the longest waits. */
  eager: BattleReport[];
}

/** Of each of them. */
const seeds = [1, 2, 3, 4, 5];
const eager = { ...players.plain, buys: 'anything' } as const;

export async function measureBeat({ save, way }: Life, stage: number): Promise<Beat> {
  const player = new CampaignPlayer(await startGame(1, save), players.plain);
  sGGame.localModel.getModule(LocalStage).currentBattleStageID = stage;
  // The soldiers may have changed since then.
  equipArmy(way);
  const fights = (habits = players.plain) =>
    seeds.map((seed) => player.imagine(enumBattleType.stage, seed, habits));
  return { plain: fights(), eager: fights(eager) };
}
