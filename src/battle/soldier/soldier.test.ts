/*
 * Lets two equal soldiers fight on a bare lane, from the first step to the removal of their nodes.
 * The game bundle is loaded first, since soldiers neither walk nor strike before their figures are
 * loaded and the hits come from animation events.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Lane } from '../../../tests/support/lane';
import { useNewGames } from '../../../tests/support/models';
import { registerBundles } from '../../bundles';
import { sGGame } from '../../framework/g_game';
import { sGRes } from '../../ui/g_res';
import { enumTeam } from '../battle_type';
import { sUnitHealthEvent, type UnitDamageResult } from '../unit/unit_event';

const { player, enemy } = enumTeam;

useNewGames();
let lane: Lane;
let reports: UnitDamageResult[];

beforeAll(async () => {
  registerBundles();
  await sGRes.preloadGameBundle('game', true);
});

beforeEach(() => {
  lane = Lane.open();
  reports = [];
  sGGame.targetOff(reports);
  sGGame.on(sUnitHealthEvent.damageResult, (result) => reports.push(result), reports);
});

test('two stone age warriors walk up to each other, strike by turns, fall and are gone', () => {
  const own = lane.add(1001, player, 300);
  const foe = lane.add(1001, enemy, 700);
  expect([foe.unitHealth.hp, own.node.x]).toEqual([180, 300]);
  lane.pass(2);
  // Both have covered 98 in two seconds, in opposite directions because the team decides the sign
  // of the speed.
  expect([Math.round(own.node.x), Math.round(foe.node.x)]).toEqual([398, 602]);
  lane.pass(12);
  const blows = (unitID: number) =>
    reports.filter((each) => each.unitID === unitID).map((each) => each.damage);
  // 180 hit points at 30 a blow last for six blows. Both lists are full, so neither soldier falls
  // before the other has landed his sixth.
  expect(blows(own.unit.unitID)).toEqual([30, 30, 30, 30, 30, 30]);
  expect(blows(foe.unit.unitID)).toEqual([30, 30, 30, 30, 30, 30]);
  expect([own.node.isValid, foe.node.isValid, lane.enemySoldierDic.size]).toEqual([false, false, 0]);
});
