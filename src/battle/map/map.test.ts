import { expect, test } from 'vitest';
import { BattlePlayer } from '../../../tests/support/battle_player';
import { useBattles } from '../../../tests/support/models';
import { touches } from '../../engine/touch';
import { enumTeam } from '../battle_type';

useBattles();

test('the map follows the finger up to its edge, and the soldiers again when it is left alone', () => {
  const battle = new BattlePlayer();
  const { mapCamera } = battle.field.mapManager;
  const { zoom } = mapCamera.camera;
  const seen = () => mapCamera.cameraRoot.x;
  battle.buy(1001);
  battle.pass(8);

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
