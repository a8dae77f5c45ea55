import { LocalStage } from '../src/campaign/local_stage';
import { stageWaves } from '../src/data/stage_waves';
import { sGGame } from '../src/framework/g_game';
import { CampaignPlayer } from './campaign_player';
import { startGame } from './game';
import { players } from './habits';
import { findStrength } from './measure';
import type { Life } from './play';

/** The strength against which a good player wins half of his battles, on the day on which he came to a stage. */
export interface Fit {
  id: number;
  strength: number;
}

/** New waves may be far from the strength that the old ones had. */
const battles = 12;

export async function fitStages(lives: Life[], done: (fit: Fit) => void): Promise<void> {
  for (const { id, save, way } of lives) {
    const player = new CampaignPlayer(await startGame(1, save), players.plain);
    player.way = way;
    sGGame.localModel.getModule(LocalStage).currentBattleStageID = id;
    done({ id, strength: findStrength(player, id, 100 + stageWaves[id][1], battles) });
  }
}
