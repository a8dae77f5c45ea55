/*
 * Runs whole battles through `BattlePlayer` and checks how the map's camera reacts to touches,
 * soldiers and a destroyed base. A test sends touches or changes the battle, lets time pass, and
 * then compares the horizontal position of `cameraRoot` with an earlier one. Touch distances are
 * in screen units, so they are divided by the camera's zoom before the comparison.
 */
import { expect, test, vi } from 'vitest';
import { BattlePlayer } from '../../../tests/support/battle_player';
import { useBattles } from '../../../tests/support/models';
import { touches } from '../../engine/touch';
import { sGGame } from '../../framework/g_game';
import { enumBattleType, enumTeam } from '../battle_type';
import { LocalBattle } from '../local_battle';
import { sLocalBattleEvent } from '../local_battle_event';
import { sMapScrollViewEvent } from './map_event';

useBattles();

/** Height of the lane. */
const laneY = 400;

test('the map can be dragged up to its edge, and follows the soldiers again after a while', () => {
  const battle = new BattlePlayer();
  const { mapCamera } = battle.field.mapManager;
  const { zoom } = mapCamera.camera;
  const seen = () => mapCamera.cameraRoot.x;
  battle.buy(1001);
  battle.pass(5);

  touches.begin(0, 600, laneY);
  // The expected 200 / zoom counts from the touch's start at 600, not from 595, although `from` is
  // read after this small move.
  touches.move(0, 595, laneY);
  battle.pass(2);
  const from = seen();
  touches.move(0, 400, laneY);
  battle.step();
  expect(seen() - from).toBeCloseTo(200 / zoom);
  // Holding the finger still for longer than the return delay must not send the camera back.
  battle.pass(3);
  expect(seen() - from).toBeCloseTo(200 / zoom);

  // Far more than the map's width, so another 100 units must change nothing.
  touches.move(0, -5000, laneY);
  battle.step();
  const edge = seen();
  touches.move(0, -5100, laneY);
  battle.step();
  expect(seen()).toBe(edge);

  touches.end(0, -5100, laneY);
  // The delay counts from the end of the touch: nothing moves after 1.9 seconds.
  battle.pass(1.9);
  expect(seen()).toBe(edge);
  battle.pass(6);
  const foremost = battle.field.getFirstSoldier(enumTeam.player)!.node.x;
  expect(Math.abs(seen() - foremost)).toBeLessThan(120);
});

test.each(['pata', 'pvp', 'nian'] as const)(
  'the map of %s can be dragged, and returns after two seconds',
  (mode) => {
    const pvp = sGGame.localModel.getModule(LocalBattle).getMode(enumBattleType.pvp);
    // Gives the pvp mode its opponent before the battle is created. It runs for all three modes,
    // so the body needs no branch.
    pvp.ready({ name: '阿木', head: 0, id: [1001], level: [1] });
    const battle = new BattlePlayer(enumBattleType[mode]);
    for (const team of [enumTeam.player, enumTeam.enemy]) battle.field.addSoldierByLevel(2004, team, 50, 0);
    const { camera, cameraRoot } = battle.field.mapManager.mapCamera;
    battle.pass(2);
    const from = cameraRoot.x;

    touches.begin(0, 400, laneY);
    touches.move(0, 200, laneY);
    battle.pass(3);
    expect(cameraRoot.x - from).toBeCloseTo(200 / camera.zoom);
    touches.end(0, 200, laneY);
    battle.pass(1.9);
    // Slightly less than the dragged 200, which leaves room for a small drift before the return.
    expect(cameraRoot.x - from).toBeGreaterThan(190 / camera.zoom);
    battle.pass(3);
    expect(Math.abs(cameraRoot.x - from)).toBeLessThan(60);
  },
);

test('a touch on the map stops the camera, a touch between the buttons does not', () => {
  const battle = new BattlePlayer();
  const hold = vi.fn();
  // The mock is both listener and target, so `targetOff(hold)` removes it.
  sGGame.on(sMapScrollViewEvent.touchStart, hold, hold);
  const holds = (x: number, y: number) => {
    hold.mockClear();
    touches.begin(0, x, y);
    touches.end(0, x, y);
    battle.step();
    return hold.mock.calls.length > 0;
  };
  expect([holds(100, laneY), holds(100, 100), holds(240, 240)]).toEqual([true, false, false]);
  sGGame.targetOff(hold);
});

test('the camera moves to a destroyed base, even if the field checks it only in the next update', () => {
  const battle = new BattlePlayer();
  const { enemyBuildingBase, mapManager } = battle.field;
  battle.buy(1001);
  battle.pass(4);
  // Runs after the field's own listener, like the hit of a bullet.
  const strike = () => {
    enemyBuildingBase.unitHealth.hp = 0;
  };
  sGGame.on(sLocalBattleEvent.battleUpdate, strike, strike);
  battle.pass(0.9);
  sGGame.targetOff(strike);
  const { x } = enemyBuildingBase.node;
  expect(Math.abs(mapManager.mapCamera.cameraRoot.x - x)).toBeLessThan(200);
});

test('when the followed soldier dies, the camera waits a moment and then moves smoothly', () => {
  const battle = new BattlePlayer();
  const { field } = battle;
  const { cameraRoot } = field.mapManager.mapCamera;
  battle.buy(1001);
  battle.pass(8);
  // This soldier starts 8 seconds after the first, so the camera has a long way back when the
  // first one dies.
  battle.buy(1001);
  battle.pass(0.2);
  const from = cameraRoot.x;
  field.getFirstSoldier(enumTeam.player)!.unitHealth.hp = 0;
  battle.pass(1);
  expect(cameraRoot.x).toBeGreaterThanOrEqual(from);
  let farthest = 0;
  for (let frame = 0; frame < 60; frame++) {
    const { x } = cameraRoot;
    battle.step();
    // Keeps the largest movement in one frame. A single jump of 120 would satisfy the total of 100
    // below, but break the limit of 50.
    farthest = Math.max(farthest, Math.abs(cameraRoot.x - x));
  }
  expect(from - cameraRoot.x).toBeGreaterThan(100);
  expect(farthest).toBeLessThan(50);
});
