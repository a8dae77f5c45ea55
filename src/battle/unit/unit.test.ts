/*
 * Plays small battles on the lane and checks how soldiers walk, attack, take damage, heal, and
 * gain or lose buffs and skills. Each test starts with one soldier per side, `own` and `foe`, and
 * reads the outcome from `told`, which collects the damage numbers sent over `sGGame`, in order.
 * Some tests let time pass through `battle`. Others call the methods of soldiers, buffs or skills
 * directly, so that nobody moves in between and the numbers can be worked out exactly.
 */
import { beforeEach, expect, test } from 'vitest';
import { BattlePlayer } from '../../../tests/support/battle_player';
import { useBattles } from '../../../tests/support/models';
import { LocalSkinPackage } from '../../cards/local_skin_package';
import { GameDefine } from '../../data/game_define';
import type { SoldierAttributeId } from '../../data/soldier_attribute_config';
import { assets, instantiate, Prefab } from '../../engine/assets';
import { sGGame } from '../../framework/g_game';
import { enumTeam } from '../battle_type';
import { BattleSoldierProgressTipUI } from '../hud/battle_soldier_progress_tip_ui';
import soldierProgressTip from '../prefabs/ui/soldier_progress_tip';
import { Soldier } from '../soldier/soldier';
import { enumSoldierAttackState } from '../soldier/soldier_state';
import { eUnitHurtType, sUnitHealthEvent, type UnitDamageResult } from './unit_event';
import { eUseSkillError } from './unit_skill_package';

const { player, enemy } = enumTeam;

useBattles();
let battle: BattlePlayer;
/** The `damageResult` events since the last check. */
let told: [unitID: number, damage: number, type: string][];
let own: Soldier;
let foe: Soldier;

beforeEach(() => {
  battle = new BattlePlayer();
  // The enemy soldier that a new battle brings along is killed, so that only the two soldiers
  // added below fight.
  battle.field.getTeamSoldierArray(enemy)[0].unitHealth.hp = 0;
  battle.step();
  own = add(1001, player, -50);
  foe = add(1001, enemy, 250);
  told = [];
  // Pushes to whatever array `told` holds at that moment, so a test may assign a new one to drop
  // earlier events.
  const listen = ({ unitID, damage, hurtType }: UnitDamageResult) =>
    told.push([unitID, damage!, eUnitHurtType[hurtType]]);
  sGGame.on(sUnitHealthEvent.damageResult, listen, told);
  // The listener was registered with this array as its target. Tests may replace `told`, so the
  // cleanup has to keep the original to find the listener again.
  const tellers = told;
  return () => sGGame.targetOff(tellers);
});

/**
 * Adds a soldier of level 1 and returns him; the newest one is last in his team's array. His hit
 * points and their maximum are replaced by `hp`, so that the expected results don't depend on the
 * tables.
 */
function add(soldierID: number, team: enumTeam, x: number, hp = 1000): Soldier {
  battle.field.addSoldierByLevel(soldierID, team, 1, 0);
  const soldier = battle.field.getTeamSoldierArray(team).at(-1)!;
  soldier.node.setPosition(x, 0);
  soldier.unitHealth.maxHP = soldier.unitHealth.hp = hp;
  return soldier;
}

/**
 * Puts bonuses into a slot of their own, next to the values the soldier already has.
 */
const give = (soldier: Soldier, values: Partial<Record<SoldierAttributeId, number>>) => {
  const slot = soldier.unitAttribute.attributeSystem.getSlot('test');
  for (const [id, value] of Object.entries(values)) slot.setPosValue(id, 'add', value);
};
const attackOf = (soldier: Soldier) => soldier.unitAttribute.attributeSystem.getValue('attack');

test('soldiers walk towards each other and attack in turns, and each attack hits at the right time', () => {
  battle.pass(2);
  // Both have walked 98 towards each other: from -50 to 48, and from 250 to 152.
  expect([Math.round(own.node.x), Math.round(foe.node.x)]).toEqual([48, 152]);
  battle.pass(5);
  const { unitID } = foe.unit;
  const attacks = told.filter(([id]) => id === unitID);
  expect(attacks).toEqual(Array(3).fill([unitID, 30, 'normal']));
  // Three hits of 30 leave 910 of 1000.
  expect(foe.unitHealth.hp).toBe(910);
});

test('only the attack animation is played faster if it is longer than the attack interval', () => {
  own.unitAttribute.attributeSystem.getSlot('test').setPosValue('attackInterval', 'div', 2.8);
  // Enough hit points that nobody dies during the ten seconds.
  own.unitHealth.hp = foe.unitHealth.hp = 1e6;
  own.node.x = 200;
  battle.pass(10);
  const attacks = told.filter(([id]) => id === foe.unit.unitID);
  // Every 0.5 s. The animation takes 0.74 s.
  expect(attacks.length).toBeGreaterThan(17);
  // The faster speed must not stick to the animations after the attack.
  expect(own.unitSpine.timeScale).toBe(1);
});

test('with frames of half a second, a soldier attacks as often, and figures move at their usual speed', () => {
  const [smooth, slow] = [1 / 60, 0.5].map((frameTime) => {
    battle = new BattlePlayer(undefined, { frameTime });
    own = add(1001, player, 200, 1e6);
    foe = add(1001, enemy, 250, 1e6);
    // An interval of 1.4 s becomes 0.28 s, shorter than the slow frame. A soldier limited to one
    // attack per frame would manage 20 in 10 s instead of about 35, and fail the check below.
    own.unitAttribute.attributeSystem.getSlot('test').setPosValue('attackInterval', 'div', 5);
    battle.pass(1);
    // The first second, in which the fight gets going, is not counted.
    told = [];
    const idle = foe.unitSpine.getCurrent(0)!;
    const { time } = idle;
    battle.pass(10);
    return { attacks: told.filter(([id]) => id === foe.unit.unitID).length, moved: idle.time - time };
  });
  expect(slow.attacks).toBeGreaterThan(smooth.attacks * 0.9);
  expect(slow.moved).toBeCloseTo(smooth.moved);
});

test('a soldier who dies in a long frame stops fighting at once', () => {
  // One step lasts 5 s, long enough for several attacks of each soldier.
  battle = new BattlePlayer(undefined, { frameTime: 5 });
  battle.field.getTeamSoldierArray(enemy)[0].unitHealth.hp = 0;
  own = add(1001, player, 200, 1e6);
  foe = add(1001, enemy, 250, 1);
  told = [];
  battle.step();
  // Each is hit exactly once: `foe` still lands one blow, but dies of the first hit he takes and
  // adds no more within the same step.
  expect([own, foe].map(({ unit }) => told.filter(([id]) => id === unit.unitID).length)).toEqual([1, 1]);
});

test('an attack misses when another enemy has come nearer', () => {
  // Stops as soon as the attack has begun but its damage is still to come.
  while (own.attackState !== enumSoldierAttackState.melee) battle.step();
  const other = add(1001, enemy, own.node.x + 5);
  battle.pass(0.4);
  // Neither the soldier first aimed at nor the nearer newcomer loses hit points.
  expect([foe.unitHealth.hp, other.unitHealth.hp]).toEqual([1000, 1000]);
});

// Each row holds the attacker's bonuses and the damage numbers expected from an attack of 100, in
// order. Soldiers are given by name, as their unit IDs are known only inside the test. The main
// hit is last in each row.
test.each<
  [string, Partial<Record<SoldierAttributeId, number>>, [who: 'own' | 'foe' | 'other', number, string][]]
>([
  ['without bonuses', {}, [['foe', 100, 'normal']]],
  ['with a critical hit', { criticalChance: 100, criticalDamage: 250 }, [['foe', 250, 'critical']]],
  ['with a critical chance, but no critical damage', { criticalChance: 100 }, [['foe', 100, 'normal']]],
  [
    'with a critical hit, which also increases the splash damage',
    { criticalChance: 100, criticalDamage: 200, splashDamage: 30 },
    [
      ['other', 60, 'splash'],
      ['foe', 200, 'critical'],
    ],
  ],
  [
    'with an extra hit and life steal',
    { extDamage: 25, suckBlood: 33, suckBloodChance: 100 },
    [
      ['foe', 25, 'extra'],
      ['own', 33, 'heal'],
      ['foe', 100, 'normal'],
    ],
  ],
  ['that can kill at once, on a healthy soldier', { oneHitKillChance: 100 }, [['foe', 100, 'normal']]],
])('an attack %s', (_name, values, expected) => {
  // `other` at 100 and `foe` at 90 are both within the splash radius of 250 around `own` at -50.
  // Only the rows with splash damage may touch `other`.
  const other = add(1001, enemy, 100);
  const ids = { own: own.unit.unitID, foe: foe.unit.unitID, other: other.unit.unitID };
  foe.node.x = 90;
  give(own, values);
  own.onAttackDamage(foe.unit, 100);
  expect(told).toEqual(expected.map(([who, damage, type]) => [ids[who], damage, type]));
});

test('an attack can kill a weak soldier at once, and a dead soldier is not healed', () => {
  give(own, { oneHitKillChance: 100 });
  give(foe, { damageReduction: 50 });
  foe.unitHealth.hp = 290;
  own.onAttackDamage(foe.unit, 10);
  // 290 is below 30 percent of 1000, so the damage becomes 1000, which the reduction halves to
  // 500. That still exceeds the 290 hit points, and they stop at 0.
  expect(told).toEqual([[foe.unit.unitID, 500, 'oneHitKill']]);
  expect(foe.unitHealth.hp).toBe(0);
  told.length = 0;
  foe.onHurt(null, 10, eUnitHurtType.normal);
  foe.unit.onHeal(null, 10);
  // A hit on the dead soldier is still reported, halved to 5, while the heal changes nothing and
  // sends no number.
  expect([foe.unitHealth.hp, told]).toEqual([0, [[foe.unit.unitID, 5, 'normal']]]);
});

test('shields absorb damage in the order of their buffs, and a broken shield removes its buff', () => {
  const { unitBuffPackage: buffs, unit, unitHealth } = foe;
  // Only the maximum is lowered. The current hit points stay at 1000, so any loss is easy to see.
  unitHealth.maxHP = 100;
  // Added in reverse, to show that the order of the IDs counts and not the order of adding.
  for (const id of [1007, 3]) buffs.addBuff(foe, id);
  const shields = () =>
    [...unitHealth.unitShieldPackage.unitShieldDic.values()].map((s) => [s.buffID, s.shield]);
  expect(shields()).toEqual([
    [3, 20],
    [1007, 25],
  ]);
  unit.onHurt(null, 40, eUnitHurtType.normal);
  // The 40 use up the 20 of buff 3 and take 20 of the 25 of buff 1007. The broken shield takes its
  // buff along, and health is untouched.
  expect([shields(), buffs.getBuff(3), unitHealth.hp]).toEqual([[[1007, 5]], undefined, 1000]);
  unit.onHurt(null, 5, eUnitHurtType.normal);
  // A shield that is used up exactly stays at 0 with its buff. It goes only when the next hit
  // finds nothing left to absorb it.
  expect(shields()).toEqual([[1007, 0]]);
  unit.onHurt(null, 10, eUnitHurtType.normal);
  expect([shields(), buffs.getBuff(1007), unitHealth.hp]).toEqual([[], undefined, 990]);
  expect(told.map(([, damage, type]) => [damage, type])).toEqual([
    [40, 'shield'],
    [5, 'shield'],
    [10, 'normal'],
  ]);
});

test('adding a buff again restarts its duration and changes the attributes only once', () => {
  const { unitBuffPackage: buffs } = own;
  buffs.addBuff(foe, 4);
  // The buff raises the attack from 30 to 45.
  expect(attackOf(own)).toBe(45);
  buffs.battleUpdate(2);
  buffs.addBuff(own, 4);
  // This is 4.9 s after the first adding, but only 2.9 s after the second. The buff is still there
  // because its time was restarted.
  buffs.battleUpdate(2.9);
  // The attack is still 45, so the second adding didn't stack, but the source has changed from
  // `foe` to `own`.
  expect([attackOf(own), buffs.getBuff(4)?.sourceUnitID]).toEqual([45, own.unit.unitID]);
  buffs.battleUpdate(0.2);
  // At 3.1 s after the restart the buff has ended and the attack is back at 30.
  expect([attackOf(own), buffs.getBuff(4)]).toEqual([30, undefined]);
});

test('a stunned soldier neither walks nor attacks until the last stun buff ends', () => {
  const { unitBuffPackage: buffs, node } = own;
  // Far enough away that `own` would walk if he weren't stunned.
  foe.node.x = 550;
  buffs.addBuff(foe, 6);
  buffs.addBuff(foe, 1020);
  const { x } = node;
  battle.pass(4);
  // One stun has ended after 4 s, but the other still holds him in place. Ending one buff must not
  // clear a state that another one still gives.
  expect(buffs.getBuff(1020)).toBeUndefined();
  expect(node.x).toBe(x);
  battle.pass(2);
  expect(node.x).toBeGreaterThan(x);
});

test('a buff can be triggered by an attack: once or by chance, and never by its own effect', () => {
  const { unitBuffPackage: buffs } = own;
  // The next attack hits two more times.
  buffs.addBuff(own, 14);
  own.onAttackDamage(foe.unit, 7);
  own.onAttackDamage(foe.unit, 7);
  // The two additional hits of 30 come before the main hit of 7, as the attack event is emitted
  // first. They don't trigger the buff again, and the second attack is a plain 7.
  expect(told.map(([, damage]) => damage)).toEqual([30, 30, 7, 7]);
  expect(buffs.getBuff(14)).toBeUndefined();
  // An attack on a base uses up the buff, but the additional hits need a soldier as target.
  buffs.addBuff(own, 14);
  own.onAttackDamage(battle.field.getBase(enemy), 7);
  // 2 is the unit ID of the enemy base.
  expect([told.at(-1), buffs.getBuff(14)]).toEqual([[2, 7, 'normal'], undefined]);
  // Three of ten attacks stun the target.
  buffs.addBuff(own, 20);
  let stunned = 0;
  for (let i = 0; i < 1000; i++) {
    // With 0 damage, `foe` survives all thousand attacks.
    own.onAttackDamage(foe.unit, 0);
    if (foe.unitBuffPackage.getBuff(1020)) stunned++;
    // Removed each time, so that a stun from an earlier attack isn't counted again.
    foe.unitBuffPackage.removeBuff(1020);
  }
  // About 300 stuns are expected, with a standard deviation of about 14.5. The limits are more
  // than three deviations away, which leaves room for chance.
  expect(stunned).toBeGreaterThan(250);
  expect(stunned).toBeLessThan(350);
});

test('a soldier uses his shield skill when he is hit, and it absorbs the next hit', () => {
  const fighter = add(2001, player, -200);
  fighter.onHurt(foe.unit, 100, eUnitHurtType.normal);
  fighter.onHurt(foe.unit, 100, eUnitHurtType.normal);
  // The first hit triggers the shield, and the second one is absorbed.
  expect(told.map(([, damage, type]) => [damage, type])).toEqual([
    [100, 'normal'],
    [100, 'shield'],
  ]);
  const { unitSkillPackage: skills } = fighter;
  expect(skills.checkUseSkill(7)).toBe(eUseSkillError.inCD);
  // After 15 s the cooldown is over, and the skill can be used again.
  skills.battleUpdate(15);
  expect(skills.checkUseSkill(7)).toBe(eUseSkillError.ok);
  fighter.unitHealth.hp = 0;
  // A missing skill is reported as such even for a dead soldier, so that check comes before the
  // one for death.
  expect([skills.useSkill(7), skills.useSkill(1)]).toEqual([
    eUseSkillError.dead,
    eUseSkillError.skillNotExist,
  ]);
});

test('a healer waits until a soldier is wounded, and heals the weakest one, which may be himself', () => {
  const healer = add(6006, player, -250);
  // With 1000 of 1000.5 hit points, the soldier doesn't count as wounded: a missing fraction must
  // not waste the skill.
  own.unitHealth.maxHP = 1000.5;
  expect([healer.tryUseSkill(), told]).toEqual([false, []]);
  own.unitHealth.hp = 500;
  expect(healer.tryUseSkill()).toBe(true);
  expect(told).toEqual([[own.unit.unitID, 180, 'heal']]);
  expect(own.unitHealth.hp).toBe(680);
  // Lets the cooldown pass, so that the second heal isn't refused.
  healer.unitSkillPackage.battleUpdate(20);
  // With 1 hit point he is now weaker than `own` with 680, so he heals himself.
  healer.unitHealth.hp = 1;
  expect([healer.tryUseSkill(), told.at(-1)?.[0]]).toEqual([true, healer.unit.unitID]);
});

test("a flyer's additional hits reach soldiers on the ground, but a ground soldier's don't reach flyers", () => {
  const [flyer, walker] = [add(5004, player, 0), add(100004, player, 0)];
  const foeInAir = add(1003, enemy, 10);
  // Lifts the flyer and his counterpart to the same height; the others stay on the ground.
  for (const { node } of [flyer, foeInAir]) node.y = 300;
  // One enemy stands at 240 and the next at 260, just inside and just outside the reach of the
  // additional hits. Height doesn't count: the flyer strikes the first one from 300 above.
  foe.node.x = 240;
  add(1001, enemy, 260);
  const struckBy = (soldier: Soldier) => {
    told.length = 0;
    soldier.unitBuffPackage.addBuff(soldier, 26);
    // The base is attacked, so that soldiers in the list can only come from the additional hits.
    // The base itself takes the main hit and is last.
    soldier.onAttackDamage(battle.field.getBase(enemy), 1);
    return told.map(([id]) => id);
  };
  const base = 2;
  expect(struckBy(flyer)).toEqual([foe.unit.unitID, foeInAir.unit.unitID, base]);
  expect(struckBy(walker)).toEqual([foe.unit.unitID, base]);
});

test('a soldier can be created outside a battle, with the attributes of his level', () => {
  const made = instantiate(assets.getBundle('game')!.loadNow(GameDefine.prefabSoldier, Prefab)!);
  const soldier = made.getComponent(Soldier)!;
  // Null stands for the missing battle field.
  soldier.initByLevel(1, 1001, enemy, null, 0);
  // Placed beside the battle field, so that its components are updated while time passes.
  battle.field.node.parent!.addChild(made);
  battle.pass(1);
  // 180 are the hit points of his level, since `add` hasn't replaced them here.
  expect([soldier.unitSpine.currentAnimation(), soldier.unitHealth.hp]).toEqual(['idle', 180]);
  soldier.destorySelf();
  battle.pass(1.5);
  expect(made.isValid).toBe(false);
});

test("an enemy has the skills and the icon of his own skin, not those of the player's skin", () => {
  sGGame.localModel.getModule(LocalSkinPackage).activeSkin(2);
  const looks = (soldier: Soldier) => {
    const sign = soldierProgressTip().getComponent(BattleSoldierProgressTipUI)!;
    sign.init(soldier);
    // Drops everything up to the last character that isn't a digit, which leaves the number at the
    // end of the name.
    const icon = sign.soldierIconSprite.frame!.replace(/.*\D/, '');
    return { skills: [...soldier.unitSkillPackage.skillDic.keys()], icon };
  };
  // Both soldiers are of the same kind, but only the player's one shows the active skin.
  expect([player, enemy].map((team) => looks(add(1001, team, 0)))).toEqual([
    { skills: [48], icon: '53' },
    { skills: [], icon: '1' },
  ]);
  const attr = own.unitAttribute.attributeSystem.toArray();
  // This enemy brings 5 as his own look, while the player's skin 2 is still active.
  battle.field.addSoldierByAttr(1001, enemy, 5, { array: attr });
  expect(looks(battle.field.getTeamSoldierArray(enemy).at(-1)!)).toEqual({ skills: [51, 50], icon: '56' });
});
