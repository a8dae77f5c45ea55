import { LocalModule } from '../framework/local_module';

/** The part of `LocalArena` that `LocalPVP` reads. It avoids an import cycle. */
export abstract class ArenaStanding extends LocalModule {
  /** 1 or more. */
  abstract getDivision(): number;
}
