import { sNianConstConfig } from '../../src/data/nian_activity_config';
import { sPataActivityConstConfig } from '../../src/data/pata_activity_config';
import type { sClientConfig } from '../../src/platform/client_config';
import type { Fate } from './fate';

export interface Chapter {
  name: string;
  /** If set, the game is closed and opened again at this time. */
  opens?: string;
  /** Changes of the configuration until the game is closed. */
  edition?: Partial<typeof sClientConfig.config>;
  /** Changes the player's progress before the chapter. */
  before?(fate: Fate): void;
  /** Maximum number of taps. */
  touches?: number;
}

const riches = 1e15;

const firstMorning = ([begins]: readonly string[]) => `${begins.split(' ')[0]} 10:00`;

/** Sorted by date, because the game's date never goes back. */
const festivals = [
  { name: 'the new year', opens: firstMorning(sNianConstConfig.config.time) },
  {
    name: "the tower's season",
    opens: firstMorning(sPataActivityConstConfig.config.time),
    before: (fate: Fate) => fate.climb(8),
  },
].sort((a, b) => Date.parse(a.opens) - Date.parse(b.opens));

/** The parts of the walk after the tutorial. */
export const chapters: Chapter[] = [
  {
    name: 'an edition that asks for privacy',
    opens: '2022-11-06 10:00',
    edition: { prefabSearchPath: 'null', requirePrivacy: true },
  },
  {
    name: 'the draw',
    before(fate) {
      fate.grow(15);
      fate.earnDraw();
    },
  },
  { name: 'the next day', opens: '2022-11-07 10:00', touches: 300 },
  { name: 'the same evening', opens: '2022-11-07 20:00', touches: 200 },
  { name: 'the day after', opens: '2022-11-08 10:00', touches: 300 },
  { name: 'after the first 72 hours', opens: '2022-11-10 10:00' },
  {
    name: 'a short way to the next age',
    opens: '2022-12-01 10:00',
    edition: { testAgeUpgradeEffect: false },
    before: (fate) => fate.completeAge(),
  },
  ...[31, 60, 100, 150, 200, 250, 300].map((stage) => ({
    name: `stage ${stage}`,
    before(fate: Fate) {
      fate.grow(stage);
      fate.own(stage % 20 ? 0 : riches);
      fate.completeAge();
    },
  })),
  ...festivals,
  { name: 'a hero', before: (fate) => fate.winAlone() },
  {
    name: 'Mars',
    opens: '2026-03-02 10:00',
    before(fate) {
      fate.grow(359);
      fate.own(riches);
      fate.receive('card/79/1;card/80/1;equipFragment/1/5;equipFragment/2/5');
      fate.judge();
    },
  },
  ...[2, 3, 4, 5, 6].map((division) => ({
    name: `division ${division} of the arena`,
    before: (fate: Fate) => fate.rise(division),
    touches: 400,
  })),
  { name: 'a developer', opens: '2026-03-03 10:00', edition: { devMode: true } },
  { name: 'a new game', before: (fate) => fate.grow(12) },
];
