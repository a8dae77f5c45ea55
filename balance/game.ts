import { registerBundles } from '../src/bundles';
import { HeadlessHost } from '../src/engine/headless_host';
import { setHost } from '../src/engine/host';
import { sGGame } from '../src/framework/g_game';
import { GRandom } from '../src/framework/g_random';
import { sGTime } from '../src/framework/g_time';
import { sGRes } from '../src/ui/g_res';

/** Players come for the first time at noon. */
const firstMorning = new Date(2026, 4, 11, 12, 5).getTime();

/** Starts a new game without a picture; the answer moves its clock. */
export async function startGame(seed: number): Promise<HeadlessHost> {
  const host = new HeadlessHost(firstMorning);
  const chance = new GRandom(seed);
  host.random = () => chance.randomf();
  setHost(host);
  // Battles tell of every soldier.
  for (const level of ['log', 'debug', 'info', 'warn'] as const) console[level] = () => {};
  await import('../src/shell/launch_init');
  await import('../src/shell/game_init');
  registerBundles();
  await sGRes.preloadGameBundle('game', true);
  sGTime.resetStartTime();
  sGGame.localModel.init();
  sGGame.localModel.enterGame();
  return host;
}
