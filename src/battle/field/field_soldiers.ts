import { battleChance } from '../battle_chance';
import { enumTeam } from '../battle_type';
import type { Soldier } from '../soldier/soldier';
import type { Fighter } from '../unit/fighter';
import { Sight } from './sight';

interface Place {
  x: number;
  y: number;
}

const nobody: readonly Soldier[] = [];
const distance = (a: Place, b: Place): number => Math.hypot(a.x - b.x, a.y - b.y);

/** Whether the soldier's `targetType` allows him to attack the target. */
function mayAttack(soldier: Fighter, target: Fighter): boolean {
  const { targetType } = soldier.soldier.entry;
  if (targetType === 'all') return true;
  return (targetType === 'air') === target.avatarEntry.height > 0;
}

/** All soldiers on the lane, by side and unit id. */
export class FieldSoldiers {
  readonly player = new Map<number, Soldier>();
  readonly enemy = new Map<number, Soldier>();
  private readonly players = new Sight(-1);
  private readonly enemies = new Sight(1);

  of(team: enumTeam): Map<number, Soldier> {
    return team === enumTeam.player ? this.player : this.enemy;
  }

  against(team: enumTeam): Map<number, Soldier> {
    return team === enumTeam.player ? this.enemy : this.player;
  }

  /** Soldiers without hit points, sorted by unit id. */
  getFallen(): readonly Soldier[] {
    let fallen = nobody;
    for (const side of [this.player, this.enemy]) {
      for (const soldier of side.values()) if (soldier.unitHealth.hp <= 0) fallen = [...fallen, soldier];
    }
    return fallen.length > 1 ? [...fallen].sort((a, b) => a.unit.unitID - b.unit.unitID) : fallen;
  }

  /** The current positions of the enemies of `team`. */
  see(team: enumTeam): Sight {
    return (team === enumTeam.player ? this.enemies : this.players).look(this.against(team));
  }

  getHostileWithin(soldier: Fighter, range: number, attackable: boolean): Soldier[] {
    return [...this.against(soldier.unit.teamID).values()].filter(
      (hostile) =>
        distance(hostile.node, soldier.node) < range && (!attackable || mayAttack(soldier, hostile)),
    );
  }

  /** The soldier of `team` that is nearest to a position. */
  getFirst(team: enumTeam, to: Place): Soldier | null {
    let first: Soldier | null = null;
    let least = Infinity;
    for (const soldier of this.of(team).values()) {
      const dx = soldier.node.x - to.x;
      const dy = soldier.node.y - to.y;
      const square = dx * dx + dy * dy;
      if (square >= least) continue;
      first = soldier;
      least = square;
    }
    return first;
  }

  getFirstWithCount(team: enumTeam, count: number, to: Place): Soldier[] {
    return this.sorted(team, count, (soldier) => distance(soldier.node, to));
  }

  getRandomWithCount(team: enumTeam, count: number): Soldier[] {
    return this.sorted(team, count, () => battleChance());
  }

  getMinHPWithCount(team: enumTeam, count: number): Soldier[] {
    return this.sorted(team, count, (soldier) => soldier.unitHealth.hp);
  }

  private sorted(team: enumTeam, count: number, key: (soldier: Soldier) => number): Soldier[] {
    return [...this.of(team).values()]
      .map((soldier) => ({ soldier, value: key(soldier) }))
      .sort((a, b) => a.value - b.value)
      .slice(0, count)
      .map(({ soldier }) => soldier);
  }
}
