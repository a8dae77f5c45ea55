import { LocalStage } from '../src/campaign/local_stage';
import { stageWaves } from '../src/data/stage_waves';
import { sGGame } from '../src/framework/g_game';
import { CampaignPlayer } from './campaign_player';
import { startGame } from './game';
import { players } from './habits';
import { findStrength } from './measure';
import type { Life } from './play';

/** The enemies' strength at which a good player, on the day he reaches the stage, wins half of his battles. */
export interface Fit {
  id: number;
  strength: number;
}

/** More than in `measure.ts`, because new waves may need a very different strength. */
const battles = 12;

export async function fitStages(lives: Life[], done: (fit: Fit) => void): Promise<void> {
  for (const { id, save, way } of lives) {
    const player = new CampaignPlayer(await startGame(1, save), players.plain);
    player.way = way;
    sGGame.localModel.getModule(LocalStage).currentBattleStageID = id;
    done({ id, strength: findStrength(player, id, 100 + stageWaves[id][1], battles) });
  }
}
