import { LocalModule } from '../framework/local_module';

/**
 * What soldiers need of features that only some battles have. The owning model extends the class here instead of
 * `LocalModule`, and is found by it.
 */

/** The new-year event. */
export abstract class NianOwner extends LocalModule {
  /** The beast of this battle has been struck. */
  abstract addDamage(amount: number): void;
}

/** The tower of a single hero. */
export abstract class XbjqOwner extends LocalModule {
  /** What the hero has gained on his way up. */
  abstract getMaxHPAdd(): number;
  abstract getAttackAdd(): number;
}
