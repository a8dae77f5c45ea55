import { expect, test, vi } from 'vitest';
import { useNewGames } from '../../tests/support/models';
import { eAttributeObjectType, LocalAttribute } from '../army/local_attribute';
import { LocalAction } from '../economy/local_action';
import { sGGame } from '../framework/g_game';
import { sLocalPlayerAdEvent } from '../platform/local_player_ad_event';
import { LocalVIP } from './local_vip';
import { sLocalVIPEvent } from './local_vip_event';

useNewGames();
const vip = () => sGGame.localModel.getModule(LocalVIP);
const total = (attribute: string) =>
  sGGame.localModel.getModule(LocalAttribute).getValue(eAttributeObjectType.player, 0, attribute);

test('videos raise the level, and each level replaces the privileges of the one before', () => {
  const cap = () => sGGame.localModel.getModule(LocalAction).getActionPointMax();
  expect(cap()).toBe(50);
  sGGame.emit(sLocalPlayerAdEvent.rewardedVideoAdTimesChanged, 1);
  expect([vip().getCurrentLevel(), vip().getCurrentExp(), cap()]).toEqual([1, 0, 60]);
  vip().addExp(99);
  expect(cap()).toBe(60);
  vip().addExp(1);
  expect([cap(), total('maxTurnTableFreeTimes'), total('maxOfflineHours')]).toEqual([70, 4, 3]);

  sGGame.localModel.save();
  sGGame.localModel.reload();
  expect([vip().getCurrentLevel(), cap()]).toEqual([2, 70]);
});

test('a large gift climbs all levels at once and tells it once; the rest is lost', () => {
  const told = vi.fn();
  sGGame.on(sLocalVIPEvent.levelChanged, told);
  vip().addExp(20000);
  vip().addExp(10);
  expect(told.mock.calls).toEqual([[5]]);
  expect([vip().getCurrentExp(), vip().getNextEntry()]).toEqual([0, undefined]);
});

test('the gift for the first video is there once', () => {
  const answers: unknown[] = [];
  expect(vip().collectADVIPReward((code) => answers.push(code))).toBe(0);
  expect(vip().collectADVIPReward((code) => answers.push(code))).toBe(1);
  expect(answers).toEqual([0, 1]);
});
