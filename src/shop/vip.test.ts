/*
 * Checks what VIP experience changes in other modules: the limit of action points, the player's
 * attributes, and the turns and chances of the turntable. Experience comes in through `addExp` or
 * a video event, and most effects are read from the module that uses them. Recovery of turns is
 * played in small time steps, and chances are measured over many draws.
 */
import { expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { eAttributeObjectType, LocalAttribute } from '../army/local_attribute';
import { LocalCardPackage } from '../cards/local_card_package';
import { LocalAction } from '../economy/local_action';
import { sGGame } from '../framework/g_game';
import { sLocalPlayerAdEvent } from '../platform/local_player_ad_event';
import { LocalRewardSlotMachine } from './local_reward_slot_machine';
import { LocalVIP } from './local_vip';
import { sLocalVIPEvent } from './local_vip_event';

const time = useNewGames();
const turntable = () => sGGame.localModel.getModule(LocalRewardSlotMachine);
const cards = () => sGGame.localModel.getModule(LocalCardPackage);
const vip = () => sGGame.localModel.getModule(LocalVIP);
const total = (attribute: string) =>
  sGGame.localModel.getModule(LocalAttribute).getValue(eAttributeObjectType.player, 0, attribute);

test('videos increase the VIP level, and each level replaces the privileges of the one before', () => {
  const cap = () => sGGame.localModel.getModule(LocalAction).getActionPointMax();
  expect(cap()).toBe(50);
  // One video is exactly enough for level 1: no experience is left over.
  sGGame.emit(sLocalPlayerAdEvent.rewardedVideoAdTimesChanged, 1);
  expect([vip().getCurrentLevel(), vip().getCurrentExp(), cap()]).toEqual([1, 0, 60]);
  // Level 2 needs 100, so 99 changes nothing and one more reaches it. The limit goes from 50 to 60
  // to 70. If the 10 of level 1 stayed beside the 20 of level 2, it would be 80.
  vip().addExp(99);
  expect(cap()).toBe(60);
  vip().addExp(1);
  expect([cap(), total('maxTurnTableFreeTimes'), total('maxOfflineHours')]).toEqual([70, 4, 3]);

  restart();
  // The privileges have to be applied again after loading, and just once: the limit is 70 as
  // before.
  expect([vip().getCurrentLevel(), cap()]).toEqual([2, 70]);
});

test('enough experience for all levels emits one event, and the rest of the experience is lost', () => {
  const levelChanged = vi.fn();
  sGGame.on(sLocalVIPEvent.levelChanged, levelChanged);
  // This passes all levels at once, but listeners get a single event with the final level, 5. The
  // 10 points added afterwards cause no event and aren't stored.
  vip().addExp(20000);
  vip().addExp(10);
  expect(levelChanged.mock.calls).toEqual([[5]]);
  expect([vip().getCurrentExp(), vip().getNextEntry()]).toEqual([0, undefined]);
});

test('the reward for the first video can be taken only once', () => {
  const codes: unknown[] = [];
  // The code is both returned and passed to the callback: 0 for the first time, 1 for the refusal.
  expect(vip().collectADVIPReward((code) => codes.push(code))).toBe(0);
  expect(vip().collectADVIPReward((code) => codes.push(code))).toBe(1);
  expect(codes).toEqual([0, 1]);
});

test('the VIP level limits the turns of the turntable per day, and midnight resets them', () => {
  const left = () => [turntable().getRemainTimesToday(), turntable().getRemainTimes()];
  const recover = () => {
    // 300 frames of 0.016 seconds are 4.8 seconds.
    for (let frame = 0; frame < 300; frame++) {
      time.pass(0.016);
      turntable().update();
    }
  };
  recover();
  // Without VIP experience one turn is available, but the day allows none. The two counts are
  // separate limits.
  expect(left()).toEqual([0, 1]);
  vip().addExp(10);
  recover();
  expect(left()).toEqual([3, 100]);
  // Three turns lower both counts, from 3 to 0 and from 100 to 97. The second stays at 97 through
  // another `recover`, so nothing comes back once the day's turns are used.
  for (let turn = 0; turn < 3; turn++) turntable().takeRewardIndex(10);
  recover();
  expect([left(), turntable().getAdReward()?.toString()]).toEqual([[0, 97], 'pullCardPoint/0/10']);
  expect(turntable().takeRewardIndex(12)).toBe(-1);
  turntable().dailyClear();
  expect(left()).toEqual([3, 1]);
});

test("the chance of a prize that the player can't get is added to the next prize", () => {
  for (const { entry, record } of cards().getCardArray()) if (entry.quality === 5) record.level = 0;
  // Makes sure of the starting point: fragments can be given for quality 3 but not for quality 5.
  expect([3, 5].map((quality) => cards().isCanRandomCardFragment(quality))).toEqual([true, false]);
  /** Chances in percent. */
  const measure = () => {
    const counts = Array.from({ length: 12 }, () => 0);
    // Of 100000 draws, 1000 are one percent, so 22000 hits give 22.
    for (let i = 0; i < 100000; i++) counts[turntable().randomRewardIndex()]++;
    return counts.map((count) => count / 1000);
  };
  const chances = measure();
  expect(chances[0]).toBe(0);
  // The tolerance is half a percentage point. The standard deviation of this measurement is about
  // 0.13, so chance alone rarely breaks it.
  expect(chances[1]).toBeCloseTo(22, 0);
  expect(chances[11]).toBeCloseTo(5, 0);
  vip().addExp(20000);
  const atHighestLevel = measure();
  // At the highest level experience is of no use, so the last prize drops out. Its 5 percent pass
  // over index 0, which is impossible too, and reach index 1: about 22 + 5 = 27.
  expect(atHighestLevel[11], 'VIP experience').toBe(0);
  expect(atHighestLevel[1]).toBeGreaterThan(25);
  for (const { record, totalUpgradeFragmentNeed } of cards().getCardArray())
    record.fragmentTotal = totalUpgradeFragmentNeed;
  const withAllFragments = measure();
  // Once no card needs fragments, all three fragment prizes must be impossible, not just the one
  // for quality 5.
  expect([0, 3, 7].map((fragments) => withAllFragments[fragments])).toEqual([0, 0, 0]);
});
