/** One wave of enemies in a stage or a dungeon level. Lists have a value for each kind; the last one counts on. */
export interface StageSpawnerRow {
  /** The stage or level. */
  id: number;
  /** Battle seconds after which it comes; 9999 waits for the fall of the enemy base. */
  seconds: number;
  soldiers: number[];
  /** Of their cards. */
  level: number[];
  spawnerCount: number[];
  /** Extra strength. */
  percent: number[];
}

/**
 * Reads a wave as the tables write it: kinds of soldiers, each with how many when more than one come. "@3" in front
 * is the level of their cards, where it is not the usual one: "@3 1001*2 1002". "40%" in front makes them weaker than
 * the others, "200%" stronger.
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

/** A card of level 1 is half as strong as one of level 6, and the others are in between. */
function weakerLevel(level: number, strength: number): number {
  return Math.max(1, Math.round((level + 4) * strength) - 4);
}
