import { registerBundles } from '../src/bundles';
import { director } from '../src/engine/director';
import { HeadlessHost, MemoryStorage } from '../src/engine/headless_host';
import { setHost } from '../src/engine/host';
import { sGGame } from '../src/framework/g_game';
import { GRandom } from '../src/framework/g_random';
import { sGTime } from '../src/framework/g_time';
import { sGRes } from '../src/ui/g_res';

/** Time of the first start: shortly after noon. */
const firstMorning = new Date(2026, 4, 11, 12, 5).getTime();

/** The size of a tall phone. */
const windowSize = { width: 375, height: 812 };

/** A player's storage, and the time when it was written. */
export interface Save {
  time: number;
  texts: Record<string, string>;
}

/** Starts a game without a screen, new or from a save. The returned host controls its clock. */
export async function startGame(
  seed: number,
  { time, texts }: Save = { time: firstMorning, texts: {} },
): Promise<HeadlessHost> {
  const host = new HeadlessHost(time);
  host.storage = new MemoryStorage(new Map(Object.entries(texts)));
  host.windowSize = windowSize;
  const chance = new GRandom(seed);
  host.random = () => chance.randomf();
  setHost(host);
  // Battles log every soldier.
  for (const level of ['log', 'debug', 'info', 'warn'] as const) console[level] = () => {};
  director.fitScreen({ width: 720, height: 1280, fitWidth: true, fitHeight: false });
  await import('../src/shell/launch_init');
  await import('../src/shell/game_init');
  registerBundles();
  await sGRes.preloadGameBundle('game', true);
  sGTime.resetStartTime();
  sGGame.localModel.init();
  // Another game may have run in this process before.
  sGGame.localModel.catchUp();
  sGGame.localModel.enterGame();
  return host;
}

export function saveGame({ storage }: HeadlessHost): Save {
  sGGame.localModel.save();
  const texts = storage.keys().map((key) => [key, storage.getItem(key) ?? '']);
  return { time: sGTime.timestamp(), texts: Object.fromEntries(texts) };
}
