import { LocalModule } from '../framework/local_module';

/** The running battle. There is none yet: battles come in a later version. */
export class LocalBattle extends LocalModule {
  /** How many have asked for the pause. */
  private pauses = 0;
  readonly inBattle = false;

  get isPaused(): boolean {
    return this.pauses > 0;
  }

  pause(): void {
    this.pauses++;
  }

  resume(): void {
    this.pauses = Math.max(0, this.pauses - 1);
  }
}
