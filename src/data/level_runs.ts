/** The levels of a team as the tables write them: "6*8 1*9" are eight soldiers of level 6 before nine of level 1. */
export function readLevels(runs: string): number[] {
  return runs.split(' ').flatMap((run) => {
    const [level, count = 1] = run.split('*').map(Number);
    return Array<number>(count).fill(level);
  });
}
