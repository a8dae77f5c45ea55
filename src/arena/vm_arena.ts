import { ArenaReferee } from '../battle/owners';

/** The arena opens in a later version. */
export class VMArena extends ArenaReferee {
  hasAnythingToDo(): boolean {
    return false;
  }

  /** There is no ranking yet. */
  completeChallenge(_isWin: boolean, done: () => void): void {
    done();
  }
}
