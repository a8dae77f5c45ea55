/*
 * Tests equipment pieces and skins through the real models: collecting a set, upgrading a piece
 * and switching skins. Effects are checked on a soldier's computed attributes, so the tests also
 * cover the way from equipment to battle values.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalSoldierPackage } from '../army/local_soldier';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { sGGame } from '../framework/g_game';
import { LocalEquipPackage } from './local_equip_package';
import { LocalSkinPackage, sLocalSkinEvent } from './local_skin_package';

const { localModel } = sGGame;
useNewGames();
let equips: LocalEquipPackage;
let skins: LocalSkinPackage;

beforeEach(() => {
  equips = localModel.getModule(LocalEquipPackage);
  skins = localModel.getModule(LocalSkinPackage);
});

/**
 * Gives health and attack of soldier 100004 at level 1. It fetches everything anew, so it can be
 * called again after a restart.
 */
const strength = () => {
  const soldier = localModel.getModule(LocalSoldierPackage).getSoldier(100004)!;
  const system = soldier.getPlayerSoldierLevelAttributeSystem(1);
  return [system.getValue('maxHP'), system.getValue('attack')];
};

test('a soldier with all six pieces wears the skin and is stronger, also after a reload', () => {
  const active = vi.fn();
  sGGame.on(sLocalSkinEvent.active, active);
  const soldier = () => localModel.getModule(LocalSoldierPackage).getSoldier(100004)!;
  const plain = soldier().icon;
  expect(strength()).toEqual([1000, 450]);
  for (let id = 1; id <= 6; id++) {
    // Runs before each piece is given, so it proves that up to five pieces don't activate the
    // skin. The sixth does so without a call from here.
    expect([active.mock.calls.length, skins.checkActiveSkin(1)]).toEqual([0, 1]);
    localModel.getModule(LocalReward).takeRewardString(`equipFragment/${id}/1`);
  }
  // Stops listening before the restart, so that the count covers only the collecting.
  sGGame.off(sLocalSkinEvent.active, active);
  expect([active.mock.calls.length, strength()]).toEqual([1, [1185, 510]]);
  restart();
  expect([strength(), skins.getActiveSkinBySoldierID(100004)?.entry.id]).toEqual([[1185, 510], 1]);
  expect(soldier().icon).not.toBe(plain);
});

test('an upgrade of a piece costs a fragment and twice as many points as the one before', () => {
  const currency = localModel.getModule(LocalCurrency);
  const points = sCurrencyConfig.config.buildingUpgradePoint;
  equips.addFragment(4, 3);
  // The first of the three fragments becomes the piece itself, so two remain for upgrades.
  expect(equips.getEquip(4)!.record).toMatchObject({ level: 1, fragment: 2 });
  // One point less than the first upgrade costs.
  currency.set(points, 199_999);
  expect([equips.checkEquipUpgrade(99), equips.equipUpgrade(4)]).toEqual([-1, 1]);
  // The upgrades cost 200,000 and 400,000, which leaves 100,000.
  currency.set(points, 700_000);
  expect([equips.equipUpgrade(4), equips.equipUpgrade(4), currency.get(points)]).toEqual([0, 0, 100_000]);
  currency.set(points, 9_000_000);
  // Both fragments are spent, so the result is 2 although there are plenty of points.
  expect([equips.equipUpgrade(4), strength()]).toEqual([2, [1000, 525]]);
});

test('a soldier wears one skin at a time', () => {
  // Skin 3 replaces skin 2. Activating it again, or an unknown skin, gives -1.
  expect([skins.activeSkin(2), skins.activeSkin(3), skins.activeSkin(3), skins.activeSkin(99)]).toEqual([
    0, 0, -1, -1,
  ]);
  expect(skins.getSkinArrayBySoldierID(1001).filter((skin) => skin.record.active).length).toBe(1);
  expect(skins.getActiveSkinBySoldierID(1001)!.entry.id).toBe(3);
});
