import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';

/** The home base, as far as the interface asks for it: the owning model extends this class and is found by it. */
export abstract class PlayerAge extends LocalModule {
  /** From 1 up; 0 is none yet. */
  abstract getCurrentAge(): number;
}

/** 0 as long as there is no game, as in its first dialogs. */
export function playerAge(): number {
  const { localModel } = sGGame;
  return (localModel.inited && localModel.findModule(PlayerAge)?.getCurrentAge()) || 0;
}
