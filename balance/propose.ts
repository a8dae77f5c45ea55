import { sSoldierConfig } from '../src/data/soldier_config';
import { type Role, roleOf } from '../src/data/soldier_role';
import { sStageConfig } from '../src/data/stage_config';
import type { StageRhythm } from '../src/data/stage_rhythms';
import { bloodthirsty, earlyFormations, events, kinds, manners, ofFlyers } from './formations';

/** Stages up to this one use `earlyFormations`. */
const lastEarlyStage = 49;
const earlyTimes = [0, 12, 19, 28, 40, 55];
const peakEvery = 5;
/** Stages up to this one are easy, for new players. */
const lastEasyStage = 9;
/**
 * Minimum number of soldiers in each wave. With fewer, the base is destroyed too soon. Many weak soldiers make a long
 * battle that a beginner can win.
 */
const fewest = { easy: [1, 1, 4, 5, 6, 6], early: [1, 2, 5, 7, 8, 8] };
/** Number of soldier kinds for each role in a later stage. */
const cast: [Role, number][] = [
  ['F', 2],
  ['S', 2],
  ['H', 1],
  ['A', 1],
  ['M', 1],
];

/** Rhythms that need a large soldier. */
const ofGiants: StageRhythm[] = ['giant', 'herald'];

type Choose = (role: Role) => number;

/** The waves of a stage in the format of the table. */
export function proposeWaves(id: number): string {
  const { age, name } = sStageConfig.config[id];
  const position = Number(name.split('-')[1]);
  const ofAge = Object.values(sStageConfig.config).filter((row) => row.age === age).length;
  const known = knownKinds(age, position, ofAge);
  const latest = known.slice(-3).flat();
  if (id <= lastEarlyStage) return proposeEarly(id, age, position, chooser(latest, position));
  const rhythm = chooseRhythm(age, position);
  const fit = latest.filter((kind) => !ofFlyers.includes(rhythm) || !bloodthirsty.includes(kind));
  const choose = chooser(fit, position);
  const kinds = cast.flatMap(([role, count]) =>
    role === 'H' && ofGiants.includes(rhythm) ? findGiant(known.flat()) : unlike(choose, role, count),
  );
  return `${rhythm}: ${kinds.join(' ')}`;
}

/** The soldier kinds of each age up to this one. Those of the current age are added one after another. */
function knownKinds(age: number, position: number, ofAge: number): number[][] {
  const own = kinds[age];
  const step = Math.floor((ofAge * 0.7) / own.length);
  const former = Array.from({ length: age - 1 }, (_, i) => kinds[i + 1]);
  return [...former, own.filter((_kind, i) => position > i * step)];
}

/** Chooses a rhythm, never the same twice in a row. Of five stages, one has the first rhythm of the age. */
function chooseRhythm(age: number, position: number): StageRhythm {
  const block = Math.floor((position - 1) / peakEvery);
  const place = (position - 1) % peakEvery;
  const plain = peakEvery - 1;
  if (place === plain) return events[(age + block) % events.length];
  const [favourite, ...others] = manners[age];
  const favouritePlace = block % plain;
  if (place === favouritePlace) return favourite;
  return others[(block * (plain - 1) + place - (place > favouritePlace ? 1 : 0)) % others.length];
}

function unlike(choose: Choose, role: Role, count: number): number[] {
  return [...new Set(Array.from({ length: 3 * count }, () => choose(role)))].slice(0, count);
}

function proposeEarly(id: number, age: number, position: number, choose: Choose): string {
  const { plain, peak, tail } = earlyFormations[age];
  const isPeak = position % peakEvery === 0;
  const pattern = isPeak ? peak : plain[(position - 1 - Math.floor(position / peakEvery)) % plain.length];
  const least = fewest[id <= lastEasyStage ? 'easy' : 'early'];
  const waves = pattern
    .split('|')
    .map((roles, i) => `${earlyTimes[i]}: ${soldiers(fill(roles, least[i], pattern), choose)}`);
  if (isPeak) waves.push(`end: ${soldiers(tail, choose)}`);
  return waves.join(', ');
}

/** Adds other soldiers of the stage until there are `count`. */
function fill(roles: string, count: number, pattern: string): string {
  const own = roles.split(' ');
  const others = pattern.split(/[| ]/);
  return Array.from(
    { length: Math.max(count, own.length) },
    (_, i) => own[i] ?? others[i % others.length],
  ).join(' ');
}

/** Returns a function that gives the next soldier kind for a role. Newer kinds are more frequent. */
function chooser(all: number[], position: number): Choose {
  const uses = new Map<Role, number>();
  return (role) => {
    const fit = all.filter((kind) => roleOf(sSoldierConfig.getEntry(kind)!) === role).slice(-2);
    const use = (uses.get(role) ?? position) + 1;
    uses.set(role, use);
    // The newest kind is used in two of three cases.
    return (use % 3 ? fit.at(-1) : fit[0]) ?? all.at(-1)!;
  };
}

/** The widest heavy soldier. Of several, the newest. */
function findGiant(known: number[]): number {
  const width = (kind: number) => sSoldierConfig.getEntry(kind)!.bodyWidth;
  const heavy = known.filter((kind) => roleOf(sSoldierConfig.getEntry(kind)!) === 'H');
  return heavy.reduce((best, kind) => (width(kind) >= width(best) ? kind : best));
}

/** At most two soldiers of each kind, and four kinds. */
function soldiers(roles: string, choose: Choose): string {
  const counts = new Map<number, number>();
  for (const role of roles.split(' ')) {
    const kind = choose(role as Role);
    counts.set(kind, Math.min(2, (counts.get(kind) ?? 0) + 1));
  }
  return [...counts]
    .slice(0, 4)
    .map(([kind, count]) => (count > 1 ? `${kind}*${count}` : kind))
    .join(' ');
}
