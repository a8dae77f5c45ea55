import type { enumBattleType } from '../src/battle/battle_type';
import { DungeonClimber } from './dungeon_climber';
import { HeroClimber } from './hero_climber';

/** The best floors of the dungeon of time and of the hero's tower. */
export interface TowerReport {
  dungeon: number;
  hero: number;
}

/** Climbs both towers. The caller fights the battles. */
export class TowerLife {
  private readonly dungeon = new DungeonClimber();
  private readonly hero = new HeroClimber();

  get report(): TowerReport {
    return { dungeon: this.dungeon.best, hero: this.hero.best };
  }

  /** Tries one floor, unless both towers are finished for today. */
  climb(today: number, fight: (mode: enumBattleType) => { isWon: boolean }): void {
    const next = [this.dungeon, this.hero].find((climber) => climber.canClimb(today));
    if (!next) return;
    next.prepare();
    next.onFought(fight(next.mode).isWon);
  }
}
