/** Reads the levels of a team. "6*8 1*9" is eight soldiers of level 6, then nine of level 1. */
export function readLevels(runs: string): number[] {
  return runs.split(' ').flatMap((run) => {
    const [level, count = 1] = run.split('*').map(Number);
    return Array<number>(count).fill(level);
  });
}
