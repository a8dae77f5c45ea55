/*
 * Records what `addModule` returns while game_init is imported, and compares that sequence with
 * each module's `registerAfter`. The spy must exist before the import, because importing is what
 * registers the modules.
 */
import { expect, test, vi } from 'vitest';
import { sGGame } from '../framework/g_game';
import { GModel } from '../framework/g_model';
import { LocalInfo } from './local_info';

test('each module is registered after the modules that it needs, and LocalInfo is the first', async () => {
  const added = vi.spyOn(GModel.prototype, 'addModule');
  await import('./game_init');
  const modules = added.mock.results.map(({ value }) => value);
  // Gives -1 for a type that was not registered, which counts as wrong too.
  const orderOf = (type: unknown) => modules.findIndex((module) => module.constructor === type);
  const wrong = modules.flatMap((module, order) =>
    module.constructor.registerAfter
      .filter((type: unknown) => !(orderOf(type) >= 0 && orderOf(type) < order))
      .map((type: { name: string }) => `${module.constructor.name} must be registered after ${type.name}`),
  );
  expect(wrong).toEqual([]);
  expect(modules.find(({ model }) => model === sGGame.localModel)).toBeInstanceOf(LocalInfo);
});
