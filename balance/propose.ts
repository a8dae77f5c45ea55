import { sStageConfig } from '../src/data/stage_config';
import { formations, kinds, type Role, tails } from './formations';

/** Stages up to this one keep to few soldiers of the first three ages. */
const lastEarlyStage = 49;
const earlyTimes = [0, 12, 19, 28, 40, 55];
const times = [0, 12, 22, 33, 48, 66];
const peakEvery = 5;
/** Up to this one a new player finds his way. */
const lastEasyStage = 9;
/**
 * Soldiers of each wave at least: where they are fewer, the base falls at once. Crowds of weak ones make a fight that
 * takes its time, and that a beginner wins.
 */
const fewest = { easy: [1, 1, 4, 5, 6, 6], early: [1, 2, 5, 7, 8, 8], later: [1, 2, 3, 3] };

/** The waves of a stage as the table writes them, by the manner of its age. */
export function proposeWaves(id: number): string {
  const { age, name } = sStageConfig.config[id];
  const position = Number(name.split('-')[1]);
  const ofAge = Object.values(sStageConfig.config).filter((row) => row.age === age).length;
  const isPeak = position % peakEvery === 0;
  const { plain, peaks } = formations[age];
  const pattern = isPeak ? peaks[0] : plain[(position - 1 - Math.floor(position / peakEvery)) % plain.length];
  const choose = chooser(age, position, ofAge);
  const isEarly = id <= lastEarlyStage;
  const least = fewest[id <= lastEasyStage ? 'easy' : isEarly ? 'early' : 'later'];
  const waves = pattern
    .split('|')
    .map((roles, i) => (age > 1 ? fill(roles, least[i], pattern) : roles))
    .map((roles, i) => `${(isEarly ? earlyTimes : times)[i]}: ${soldiers(roles, choose, isEarly)}`);
  if (isPeak && age > 1) waves.push(`end: ${soldiers(tails[age], choose, isEarly)}`);
  return waves.join(', ');
}

/** Others of the stage join them, until there are enough. */
function fill(roles: string, count = 0, pattern = ''): string {
  const own = roles.split(' ');
  const others = pattern.split(/[| ]/);
  return Array.from(
    { length: Math.max(count, own.length) },
    (_, i) => own[i] ?? others[i % others.length],
  ).join(' ');
}

/** Answers the next kind for a role: those of this age come one after another, and take over from the last age. */
function chooser(age: number, position: number, ofAge: number): (role: Role) => number {
  const own = kinds[age];
  const step = Math.floor((ofAge * 0.7) / own.length);
  const known = own.filter((_kind, i) => position > i * step);
  const all = [...(kinds[age - 2] ?? []), ...(kinds[age - 1] ?? []), ...known];
  const uses = new Map<Role, number>();
  return (role) => {
    const fit = all.filter(([each]) => each === role).slice(-2);
    const use = (uses.get(role) ?? position) + 1;
    uses.set(role, use);
    // Whoever came last is met most.
    return (fit[use % 3 ? fit.length - 1 : 0] ?? all.at(-1)!)[1];
  };
}

/** Few are two of each kind, and four kinds. */
function soldiers(roles: string, choose: (role: Role) => number, isFew: boolean): string {
  const counts = new Map<number, number>();
  for (const role of roles.split(' ')) {
    const kind = choose(role as Role);
    counts.set(kind, Math.min(isFew ? 2 : 9, (counts.get(kind) ?? 0) + 1));
  }
  return [...counts]
    .slice(0, isFew ? 4 : 9)
    .map(([kind, count]) => (count > 1 ? `${kind}*${count}` : kind))
    .join(' ');
}
