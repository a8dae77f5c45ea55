import { NianScreen } from '../battle/owners';

/** The new-year event is closed, and has no screen. */
export class VMNian extends NianScreen {
  hasAnythingToDo(): boolean {
    return false;
  }

  openMainUI(): void {}
}
