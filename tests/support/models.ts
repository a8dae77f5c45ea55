import { beforeAll, beforeEach } from 'vitest';
import { registerBundles } from '../../src/bundles';
import { HeadlessHost } from '../../src/engine/headless_host';
import { setHost } from '../../src/engine/host';
import { GDatabase } from '../../src/framework/g_database';
import { sGGame } from '../../src/framework/g_game';
import type { Tables } from '../../src/framework/g_game_data';
import { sGTime } from '../../src/framework/g_time';
import { sGRes } from '../../src/ui/g_res';

/** For tests of models: every test starts with a new game at `date`. `pass` advances the time. */
export function useNewGames(date = new Date(2026, 4, 10, 10, 30)): { pass(seconds: number): void } {
  const { localModel } = sGGame;
  let host: HeadlessHost;

  beforeAll(async () => {
    setHost(new HeadlessHost());
    await import('../../src/shell/launch_init');
    await import('../../src/shell/game_init');
  });

  beforeEach(() => {
    host = new HeadlessHost(date.getTime());
    setHost(host);
    sGTime.resetStartTime();
    localModel.init();
    localModel.clear();
    localModel.reload();
  });

  return { pass: (seconds) => host.advance(seconds * 1000) };
}

/**
 * Saves and then loads all models from the stored text. (`reload` alone would keep the tables in memory.) `alter` can change
 * the stored tables, to simulate damage, another version or another window.
 */
export function restart(alter?: (stored: Tables) => void): void {
  const { localModel, deviceModel } = sGGame;
  const models = [localModel, deviceModel].filter(({ inited }) => inited);
  for (const model of models) {
    model.save();
    model.database = new GDatabase(sGGame);
  }
  alter?.(localModel.database.load('local'));
  for (const model of models) model.reload();
}

/** For tests with battles: every test starts with a new game, and everything for battles is loaded. */
export function useBattles(): ReturnType<typeof useNewGames> {
  const games = useNewGames();
  beforeAll(async () => {
    registerBundles();
    await sGRes.preloadGameBundle('game', true);
  });
  return games;
}
