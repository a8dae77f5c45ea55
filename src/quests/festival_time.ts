import { LocalStage } from '../campaign/local_stage';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';

interface Festival {
  /** Beginning and end in local time; the end does not belong to it. */
  time: readonly [start: string, end: string];
  /** Stage of the campaign that must be passed. */
  unlockStage: number;
}

/** Whether the player can take part now. */
export function isFestivalOpen({ time, unlockStage }: Festival): boolean {
  const [start, end] = time.map((text) => sGTime.fromString(text));
  const now = sGTime.timestamp();
  return start <= now && now < end && sGGame.localModel.getModule(LocalStage).isSystemIsOpened(unlockStage);
}
