import type { AgeRow } from '../data/age_config';
import { DoubleSpeedOwner } from '../economy/owners';
import { GModule } from '../framework/g_module';
import { LocalModule } from '../framework/local_module';
import type { enumTeam } from './battle_type';
import type { SoldierAttributes } from './delay_soldier';

/**
 * What the parts of a battle need of models that know them, or that only some battles have. The owning model extends
 * the class here instead of `LocalModule`, and is found by it.
 */

/** The battle itself, as the ways to fight see it. */
export abstract class BattleOwner extends DoubleSpeedOwner {
  abstract getAgeEntry(team: enumTeam): AgeRow;
  /** Queues a wave; see `DelaySoldier`. */
  abstract addDelaySoldier(
    teamID: enumTeam,
    seconds: number,
    soldiers: number[],
    level?: number[],
    spawnerCount?: number[],
    percent?: number[],
    skin?: number[],
    attr?: (SoldierAttributes | null | undefined)[],
  ): void;
}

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
  /** An enemy has come with so much strength, part of which the hero may win. */
  abstract onAddSoldier(maxHP: number, attack: number): void;
  /** The same seed puts the enemies of a floor at the same places. */
  abstract getSpawnSeed(): number;
}

/** The view-model that opens the new-year event. */
export abstract class NianScreen extends GModule {
  abstract openMainUI(): void;
}

/** The view-model that records the fights of the arena. */
export abstract class ArenaReferee extends GModule {
  /** Calls back in every case, once the result is recorded. */
  abstract completeChallenge(isWin: boolean, done: () => void): void;
}
