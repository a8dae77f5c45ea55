/*
 * Runs `init` of four models against their tables of enemies and collects what reaches the error
 * log. The tables as they stand must log nothing. Then one broken row per table must give exactly
 * one message each, in the order of the models.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { useNewGames } from '../../tests/support/models';
import { LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sFubenSpawnerConfig } from '../data/fuben_spawner_config';
import { sPataSpawnerConfig } from '../data/pata_spawner_config';
import { sStageSpawnerConfig } from '../data/stage_spawner_config';
import { sXbjqSpawnerConfig } from '../data/xbjq_spawner_config';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sClientConfig } from '../platform/client_config';
import { LocalPata } from '../towers/pata/local_pata';
import { LocalXbjq } from '../towers/xbjq/local_xbjq';

useNewGames();

afterEach(() => {
  vi.restoreAllMocks();
  // A plain setting isn't covered by `restoreAllMocks`, so it is reset by hand to keep it out of
  // later tests.
  sClientConfig.config.devMode = false;
});

test('in development mode, mistakes in the tables of enemies are logged', () => {
  const error = vi.spyOn(sGLog, 'error').mockImplementation(() => {});
  const { localModel } = sGGame;
  const models = [
    localModel.getModule(LocalStage),
    localModel.getModule(LocalFuben),
    localModel.getModule(LocalPata),
    localModel.getModule(LocalXbjq),
  ];
  // Earlier calls are cleared first, so each check sees the messages of one round of `init`.
  const logged = () => {
    error.mockClear();
    for (const model of models) model.init();
    return error.mock.calls.flat();
  };
  expect(logged()).toEqual([]);
  sClientConfig.config.devMode = true;
  expect(logged()).toEqual([]);

  // Two soldiers and two counts, but no levels: only the limit of levels is broken.
  const withoutLevels = {
    id: 7,
    seconds: 12,
    soldiers: [1001, 1002],
    level: [],
    spawnerCount: [1, 1],
    percent: [0],
  };
  sStageSpawnerConfig.config[7].push(withoutLevels);
  // Here the two levels suffice and the single count is too small, hence `2 2 1` at the end of the
  // message.
  sFubenSpawnerConfig.config[1001].push({ ...withoutLevels, id: 1001, level: [1, 1], spawnerCount: [3] });
  // Floors have no `seconds`, so only a missing soldier list is reported, with the ID alone.
  Object.assign(sPataSpawnerConfig.config[3], { soldiers: undefined });
  Object.assign(sXbjqSpawnerConfig.config[4], { soldiers: undefined });
  expect(logged()).toEqual([
    '关卡出兵配置错误 7  12 2 0 2',
    '副本出兵配置错误 1001  12 2 2 1',
    '爬塔出兵配置不存在 3',
    '爬塔出兵配置不存在 4',
  ]);
});
