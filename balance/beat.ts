import { enumBattleType } from '../src/battle/battle_type';
import { equipArmy } from './army_choice';
import { type BattleReport, CampaignPlayer } from './campaign_player';
import { startGame } from './game';
import { players } from './habits';
import { type Pace, PaceWatch } from './pace';
import type { Life } from './play';
import { thumb } from './thumb';

/** Battles of a stage, fought by players who have just reached it. */
export interface Beat {
  id: number;
  /** Results of a player who uses every button as soon as possible. */
  busy: Pace[];
  /** Results of the good player. */
  good: BattleReport[];
}

/** Fights the stage of each save `fights` times as each of the two players. */
export async function measureBeats(lives: Life[], fights: number, done: (beat: Beat) => void): Promise<void> {
  for (const { id, save, way } of lives) {
    const player = new CampaignPlayer(await startGame(1, save), players.plain);
    // The soldiers' values may have changed since the save was written.
    equipArmy(way);
    const seeds = Array.from({ length: fights }, (_, i) => i + 1);
    const busy = seeds.map((seed) => {
      const watch = new PaceWatch(thumb());
      player.imagine(enumBattleType.stage, seed, watch.act);
      return watch.pace;
    });
    done({ id, busy, good: seeds.map((seed) => player.imagine(enumBattleType.stage, seed)) });
  }
}
