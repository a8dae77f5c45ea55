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
 * is the level of their cards, where it is not the usual one: "@3 1001*2 1002".
 */
export function readWave(
  id: number,
  seconds: number,
  text: string,
  percent: number,
  usualLevel: number,
): StageSpawnerRow {
  const words = text.split(' ');
  const level = words[0].startsWith('@') ? Number(words.shift()!.slice(1)) : usualLevel;
  const kinds = words.map((word) => word.split('*').map(Number));
  return {
    id,
    seconds,
    soldiers: kinds.map(([soldier]) => soldier),
    level: kinds.map(() => level),
    spawnerCount: kinds.map(([, count = 1]) => count),
    percent: [percent],
  };
}
