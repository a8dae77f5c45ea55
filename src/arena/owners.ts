import { LocalModule } from '../framework/local_module';

/** The player's standing in the arena, as his team asks for it; `LocalArena` has it. */
export abstract class ArenaStanding extends LocalModule {
  /** From 1 up. */
  abstract getDivision(): number;
}
