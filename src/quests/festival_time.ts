import { LocalStage } from '../campaign/local_stage';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';

interface Festival {
  /** Start (included) and end (excluded) in local time. */
  time: readonly [start: string, end: string];
  unlockStage: number;
}

/** True while the festival runs, if the player has passed its stage. */
export function isFestivalOpen({ time, unlockStage }: Festival): boolean {
  const [start, end] = time.map((text) => sGTime.fromString(text));
  const now = sGTime.timestamp();
  return start <= now && now < end && sGGame.localModel.getModule(LocalStage).isSystemIsOpened(unlockStage);
}
