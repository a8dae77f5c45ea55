/*
 * Checks the Chinese texts that describe skills and attribute bonuses. Skill texts are read from
 * the game's own modules after cards have been added, so the numbers in them pass through the
 * whole attribute calculation. Bonus texts come from the formatting methods of VMAttribute, which
 * differ in sign, unit and attribute name. The expected strings depend on the language table and
 * the configuration, so editing either can change them.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { useNewGames } from '../../tests/support/models';
import { texts } from '../data/language_zh';
import { sSkillConfig } from '../data/skill_config';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGViewModel } from '../framework/g_view_model';
import { i18n } from '../ui/i18n';
import { eAttributeObjectType } from './attribute_object_type';
import { type AttributePos, eAttributePos } from './attribute_slot';
import { eAttributeValueType } from './attribute_system';
import { LocalAttribute } from './local_attribute';
import { CardOwner } from './owners';
import { VMAttribute } from './vm_attribute';
import { VMSkill } from './vm_skill';

useNewGames();

// The expected strings are Chinese, so the `zh` table is put in place before that language is
// selected.
beforeAll(() => {
  i18n.languages.zh = texts;
  i18n.init('zh');
});

/**
 * A function and not a constant, so that the module is looked up while a test runs and not while
 * the tests are being loaded.
 */
const words = () => sGViewModel.getModule(VMAttribute);
const skillText = (id: number) => sGViewModel.getModule(VMSkill).getDesc(id);

// For skill 5, card 1 supplies the base of 60 and card 2 raises it by 30%, so both together give
// 60 * 1.3 = 78.
test.each([
  [1, [4], '召来10颗陨石砸向敌人，每颗造成400点伤害'],
  [5, [1], '飞碟射出20道光束，每道造成60点伤害'],
  [5, [1, 2], '飞碟射出20道光束，每道造成78点伤害'],
  // A percentage bonus without a base gives 0.
  [5, [2], '飞碟射出20道光束，每道造成0点伤害'],
  [11, [20], '召来3名第5时代的士兵助战，实力为50%'],
])('skill %i with the cards %j reads "%s"', (skill, cards, text) => {
  for (const id of cards) sGGame.localModel.getModule(CardOwner).addCard(id);
  expect(skillText(skill)).toBe(text);
});

test('every skill has a Chinese description without unfilled placeholders', () => {
  // A Latin letter means that a placeholder or a text key was left in the sentence. Digits and
  // percent signs are allowed.
  for (const { id } of Object.values(sSkillConfig.getAll())) expect(skillText(id)).not.toMatch(/[a-z${}]/i);
});

// The attribute is itself a percentage, so `init`, `add` and `extend` get a % once the unit is
// shown, while `percentAdd` has it even in the bare form. `mul` and `div` are factors and get
// none. An `init` value has no plus sign.
test.each<[AttributePos, number, bare: string, signed: string, increase: string]>([
  ['init', 50, '50', '50%', '50%'],
  ['add', 50, '50', '+50%', '50%'],
  [eAttributePos.extend, 1.5, '1.5', '+1.5%', '1.5%'],
  ['add', -3, '-3', '-3%', '-3%'],
  ['percentAdd', 5, '5%', '+5%', '5%'],
  ['percentAdd', -5, '-5%', '-5%', '-5%'],
  ['mul', 1.5, '1.5', 'x1.5', '1.5'],
  ['div', 2, '2', '/2', '2'],
])('a bonus "%s" of %d reads %s, and with sign and unit %s', (pos, value, bare, signed, increase) => {
  const bonus = ['player', 'allSoldierAttackPercent', pos, value] as const;
  expect([
    words().formatAttributeEffectValueString(...bonus),
    words().formatAttributeEffectDesc(...bonus),
    words().formatAttributeAddDesc(...bonus),
  ]).toEqual([bare, `全军攻击 ${signed}`, `提升${increase}`]);
});

// Each owner has its own set of names: `maxHP` is known for a soldier but gives the (miss) text
// for the player. The owner may be passed as enum value or as name.
test.each([
  ['player', 'pataSlotCount', '兵种槽位 +1'],
  [eAttributeObjectType.soldier, 'maxHP', '生命 +1'],
  ['skill', 'attr1', '属性一 +1'],
  ['player', 'maxHP', '(miss)maxHP +1'],
] as const)('+1 for the owner %s and the attribute %s reads "%s"', (owner, id, text) => {
  expect(words().formatAttributeEffectDesc(owner, id, 'add', 1)).toBe(text);
});

test('a bonus can be shown with the opposite sign', () => {
  // With the three trailing flags on, the sign is turned and a positive result gets its plus.
  const turned = (value: number) =>
    words().formatAttributeEffectValueString('player', 'pataSlotCount', 'add', value, true, true, true);
  expect([turned(10), turned(-10)]).toEqual(['-10', '+10']);
});

test.each([
  'formatAttributeEffectValueString',
  'formatAttributeEffectDesc',
  'formatAttributeAddDesc',
] as const)('%s returns an empty text for a bonus of 0 and logs an error', (format) => {
  // Spying on a method that is already spied on returns the same spy, so calls from an earlier
  // case are cleared before the exact list is compared below.
  const error = vi.spyOn(sGLog, 'error').mockClear();
  for (const value of [0, undefined])
    expect(words()[format]('player', 'pataSlotCount', 'add', value)).toBe('');
  expect(error.mock.calls).toEqual([['attributeValue not exist!'], ['attributeValue not exist!']]);
});

test('the total of a value and each of its parts can be formatted', () => {
  const { attributeSystem } = sGGame.localModel.getModule(LocalAttribute);
  attributeSystem.getSlot('test').addPosValue('maxActionCurrency', 'percentAdd', 20);
  const { init, percent, total, max } = eAttributeValueType;
  // An initial 50 with 20% more gives 120% and a total of 60. No `max` part is computed, so
  // `getValue` returns 0 for it and the text is empty.
  const written = [init, percent, total, max].map((part) =>
    words().formatAttributeValueString(attributeSystem, 'maxActionCurrency', part),
  );
  expect(written).toEqual(['50', '120%', '60', '']);
  expect(words().formatAttributeValueString(undefined, 'maxActionCurrency', total)).toBe('');
});
