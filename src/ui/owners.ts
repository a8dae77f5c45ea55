import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';

/** Gives the interface the player's age. The model of the home base extends this class. */
export abstract class PlayerAge extends LocalModule {
  /** Starts at 1. */
  abstract getCurrentAge(): number;
}

/** The player's age. 0 while no game is loaded, for example in the first dialogs. */
export function playerAge(): number {
  const { localModel } = sGGame;
  return (localModel.inited && localModel.findModule(PlayerAge)?.getCurrentAge()) || 0;
}
