import type { FloorSpawnerRow } from '../data/pata_spawner_config';

/** Chance that an enemy is of a kind that isn't on the floor yet. */
const newKindChance = 0.8;

/** Draws the enemies of a floor, as indices into `soldiers`. An index can occur more than once. */
export function drawFloorKinds({ count, soldiers }: FloorSpawnerRow, random: () => number): number[] {
  const unused = soldiers.map((_, i) => i);
  const used: number[] = [];
  const enemies: number[] = [];
  const randomIndex = (list: number[]): number => Math.floor(random() * list.length);
  for (let i = 0; i < count; i++) {
    if (unused.length && (!used.length || random() < newKindChance)) {
      const at = randomIndex(unused);
      used.push(unused[at]);
      enemies.push(unused[at]);
      unused[at] = unused.at(-1)!;
      unused.pop();
    } else enemies.push(used[randomIndex(used)]);
  }
  return enemies;
}
