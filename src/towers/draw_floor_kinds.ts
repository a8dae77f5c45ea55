import type { FloorSpawnerRow } from '../data/pata_spawner_config';

/** Chance of a kind that has not come yet. */
const freshChance = 0.8;

/** Who comes on a floor, as places in its pool. Kinds may come more than once. */
export function drawFloorKinds({ count, soldiers }: FloorSpawnerRow, random: () => number): number[] {
  const fresh = soldiers.map((_, i) => i);
  const drawn: number[] = [];
  const came: number[] = [];
  const any = (list: number[]): number => Math.floor(random() * list.length);
  for (let i = 0; i < count; i++) {
    if (fresh.length && (!drawn.length || random() < freshChance)) {
      const at = any(fresh);
      drawn.push(fresh[at]);
      came.push(fresh[at]);
      fresh[at] = fresh.at(-1)!;
      fresh.pop();
    } else came.push(drawn[any(drawn)]);
  }
  return came;
}
