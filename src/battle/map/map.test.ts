import { expect, test } from 'vitest';
import { BattlePlayer } from '../../../tests/support/battle_player';
import { useBattles } from '../../../tests/support/models';
import { touches } from '../../engine/touch';
import { sGGame } from '../../framework/g_game';
import { enumTeam } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';

useBattles();

test('the map follows the finger up to its edge, and the soldiers again when it is left alone', () => {
  const battle = new BattlePlayer();
  const { mapCamera } = battle.field.mapManager;
  const { zoom } = mapCamera.camera;
  const seen = () => mapCamera.cameraRoot.x;
  battle.buy(1001);
  battle.pass(5);

  touches.begin(0, 600, 900);
  touches.move(0, 595, 900);
  battle.pass(2);
  const from = seen();
  touches.move(0, 400, 900);
  battle.step();
  expect(seen() - from).toBeCloseTo(200 / zoom);
  battle.pass(3);
  expect(seen() - from).toBeCloseTo(200 / zoom);

  touches.move(0, -5000, 900);
  battle.step();
  const edge = seen();
  touches.move(0, -5100, 900);
  battle.step();
  expect(seen()).toBe(edge);

  touches.end(0, -5100, 900);
  battle.pass(1.9);
  expect(seen()).toBe(edge);
  battle.pass(6);
  const foremost = battle.field.getFirstSoldier(enumTeam.player)!.node.x;
  expect(Math.abs(seen() - foremost)).toBeLessThan(120);
});

test('the view goes to a base that falls, also when the field notices it a moment later', () => {
  const battle = new BattlePlayer();
  const { enemyBuildingBase, mapManager } = battle.field;
  battle.buy(1001);
  battle.pass(4);
  // Heard after the field has looked around: so do shots strike.
  const strike = () => {
    enemyBuildingBase.unitHealth.hp = 0;
  };
  sGGame.on(sLocalBattleEvent.battleUpdate, strike, strike);
  battle.pass(0.9);
  sGGame.targetOff(strike);
  const { x } = enemyBuildingBase.node;
  expect(Math.abs(mapManager.mapCamera.cameraRoot.x - x)).toBeLessThan(200);
});

test('when the foremost soldier falls, the view stays a moment with his fight and then glides', () => {
  const battle = new BattlePlayer();
  const { field } = battle;
  const { cameraRoot } = field.mapManager.mapCamera;
  battle.buy(1001);
  battle.pass(8);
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
    farthest = Math.max(farthest, Math.abs(cameraRoot.x - x));
  }
  expect(from - cameraRoot.x).toBeGreaterThan(100);
  expect(farthest).toBeLessThan(50);
});
