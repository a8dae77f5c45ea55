import type { PlayerName } from './habits';
import type { StageReport } from './play';

/** The output gives the longest wait up to this stage and after it. A good player should wait at most two days for each. */
const lastQuick = 235;
const ends = [50, 85, 135, 185, 235, 285, 360];

/** A table with every stage of the plain player, and the progress of all players. */
export function table(campaigns: Record<PlayerName, StageReport[]>): string {
  const head = 'stage  tries  seconds  score  recommended  strength  age    day';
  const lines = campaigns.plain.map((stage) =>
    [
      [stage.id, 5],
      [stage.tries, 7],
      [Math.round(stage.seconds), 9],
      [Math.round(stage.score), 7],
      [stage.recommended, 13],
      [Math.round(stage.strength), 10],
      [stage.age, 5],
      [stage.day.toFixed(2), 7],
    ]
      .map(([value, width]) => String(value).padStart(Number(width)))
      .join(''),
  );
  const fates = Object.entries(campaigns).map(([name, stages]) => `${name}: ${tellFate(stages)}`);
  return [head, ...lines, '', ...fates].join('\n');
}

/** A player's campaign in one line. */
export function tellFate(stages: StageReport[]): string {
  const last = stages.at(-1);
  if (!last) return 'won nothing';
  const days = ends
    .filter((id) => id <= last.id)
    .map((id) => `${id} on day ${stages[id - 1].day.toFixed(1)}`)
    .join(', ');
  const first = stages.filter(({ tries }) => tries === 1).length;
  const early = stages.filter(({ id }) => id <= lastQuick);
  const late = stages.slice(early.length);
  const [[wait, where], [lateWait, lateWhere]] = [early, late].map(longestWait);
  const [row, rowEnd] = longestRow(stages);
  const seconds = stages.slice(5).map((stage) => stage.seconds);
  const mean = seconds.reduce((sum, each) => sum + each, 0) / (seconds.length || 1);
  return [
    `up to stage ${last.id} in ${last.day.toFixed(1)} days (${days})`,
    `${first} at the first try, ${row} of them in a row up to ${rowEnd}`,
    `the longest wait ${wait.toFixed(1)} days for ${where}, and ${lateWait.toFixed(1)} for ${lateWhere} after ${lastQuick}`,
    tellArena(stages),
    tellTowers(stages),
    `battles of ${mean.toFixed(0)} seconds, ${seconds.filter((each) => each < 60).length} below a minute`,
  ].join('; ');
}

/** The largest number of defeats in a row, for each stage that a player has lost. Infinity if a player never won it. */
export function tellDefeats(campaigns: StageReport[][], lastStage: number): string {
  const rows = Array.from({ length: lastStage }, (_, i) =>
    Math.max(...campaigns.map((stages) => (stages[i]?.tries ?? Infinity) - 1)),
  );
  const lost = rows.flatMap((row, i) => (row ? `${row} for ${i + 1}` : []));
  return `defeats in a row up to stage ${lastStage}: ${lost.join(', ') || 'none'}`;
}

/** The day on which each division was reached, and the victories in the battles since the previous one. */
function tellArena(stages: StageReport[]): string {
  const firsts = [2, 3, 4, 5, 6].flatMap((each) => stages.find(({ arena }) => arena.division === each) ?? []);
  let [battles, victories] = [0, 0];
  const told = [...firsts, stages.at(-1)!].map(({ arena, day }, i) => {
    const [fought, won] = [arena.battles - battles, arena.victories - victories];
    ({ battles, victories } = arena);
    const where = i < firsts.length ? `division ${arena.division}` : `rank ${arena.rank}`;
    return `${where} on day ${day.toFixed(0)} after ${won} of ${fought}`;
  });
  return `arena: ${told.join(', ')}`;
}

/** The days on which floors 50, 100 and 150 of the dungeon of time were won, and the best floors of both towers. */
function tellTowers(stages: StageReport[]): string {
  const days = [50, 100, 150].flatMap((floor) => {
    const stage = stages.find(({ towers }) => towers.dungeon >= floor);
    return stage ? `floor ${floor} on day ${stage.day.toFixed(0)}, ` : [];
  });
  const { dungeon, hero } = stages.at(-1)!.towers;
  return `dungeon of time: ${days.join('')}${dungeon} at last, and ${hero} in the hero's tower`;
}

function longestWait(stages: StageReport[]): [days: number, stage: number] {
  const { waited, id } = stages.reduce((most, each) => (each.waited > most.waited ? each : most), {
    waited: 0,
    id: 0,
  });
  return [waited, id];
}

/** The longest row of stages that were won at the first try. */
function longestRow(stages: StageReport[]): [length: number, lastStage: number] {
  let row = 0;
  let most: [number, number] = [0, 0];
  for (const { tries, id } of stages) {
    row = tries === 1 ? row + 1 : 0;
    if (row > most[0]) most = [row, id];
  }
  return most;
}
