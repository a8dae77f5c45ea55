/**
 * One wave of enemies in a stage or dungeon level. The arrays have an entry for each kind of soldier. If `level`,
 * `spawnerCount` or `percent` is too short, its last entry is used.
 */
export interface StageSpawnerRow {
  /** Id of the stage or level. */
  id: number;
  /** Battle time at which the wave starts. From 9999 on, it waits until the enemy base is destroyed. */
  seconds: number;
  soldiers: number[];
  /** Levels of the soldiers' cards. */
  level: number[];
  spawnerCount: number[];
  /** Extra strength in percent. */
  percent: number[];
}

/**
 * Reads a wave from a text of the tables. "1001*2 1002" is two soldiers 1001 and one soldier 1002. "@3" in front sets
 * the level of their cards instead of `usualLevel`. "40%" in front makes them weaker than usual, "200%" stronger.
 */
export function readWave(
  id: number,
  seconds: number,
  text: string,
  percent: number,
  usualLevel: number,
): StageSpawnerRow {
  const words = text.split(' ');
  const ownLevel = words[0].startsWith('@') ? Number(words.shift()!.slice(1)) : usualLevel;
  const part = words[0].endsWith('%') ? Number.parseInt(words.shift()!, 10) / 100 : 1;
  const strength = ((100 + percent) / 100) * part;
  const level = strength < 1 ? weakerLevel(ownLevel, strength) : ownLevel;
  const kinds = words.map((word) => word.split('*').map(Number));
  return {
    id,
    seconds,
    soldiers: kinds.map(([soldier]) => soldier),
    level: kinds.map(() => level),
    spawnerCount: kinds.map(([, count = 1]) => count),
    percent: [Math.max(0, Math.round(strength * 100 - 100))],
  };
}

/** Returns the card level for a strength below 1. A card of level 1 is about half as strong as one of level 6. */
function weakerLevel(level: number, strength: number): number {
  return Math.max(1, Math.round((level + 4) * strength) - 4);
}
