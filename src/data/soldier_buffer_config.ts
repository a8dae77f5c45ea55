import type { EffectLists, SkillEffect } from './soldier_skill_config';
import { table } from './table';

type ChangePos = 'add' | 'percentAdd' | 'mul' | 'div';

export interface SoldierBufferRow extends EffectLists {
  id: number;
  /** Seconds. 0 if the buff has no time limit. */
  duration: number;
  /** The effect on the soldier, and its animations in order. The last one loops. */
  spine?: string;
  animations?: string[];
  flag?: 'cantMove' | 'cantAction' | 'immuneDamage';
  /** Damage that the shield absorbs, in percent of the soldier's maximum hit points. */
  shield?: number;
  /** Attributes that change while the buff lasts. Entry n of the three arrays belongs to change n. */
  attributeTypeArray?: string[];
  attributePosArray?: ChangePos[];
  attributeValueArray?: number[];
  triggerEvent?: 'onAddBuff' | 'onRemoveBuff' | 'onAttack' | 'onHurt';
  /** Percent. 100 by default. */
  triggerChance?: number;
  /** Minimum seconds between two triggers. */
  triggerInterval: number;
  /** The buff ends after this number of triggers. 0 for no limit. */
  triggerLimit: number;
}

type Own = Omit<SoldierBufferRow, 'triggerInterval' | 'triggerLimit'> & { triggerLimit?: number };

const shown = (effect: string) => ({ spine: `spine/effect/${effect}`, animations: ['generate', 'idle'] });

/** A buff that changes attributes. */
const change = (
  id: number,
  duration: number,
  effect: string,
  ...changes: [attribute: string, pos: ChangePos, value: number][]
): Own => ({
  id,
  duration,
  ...shown(effect),
  attributeTypeArray: changes.map(([attribute]) => attribute),
  attributePosArray: changes.map(([, pos]) => pos),
  attributeValueArray: changes.map(([, , value]) => value),
});

const state = (id: number, duration: number, effect: string, flag: SoldierBufferRow['flag']): Own => ({
  id,
  duration,
  ...shown(effect),
  flag,
});

const shield = (id: number, duration: number, percent: number): Own => ({
  id,
  duration,
  ...shown('shengmingzhidun'),
  shield: percent,
});

/** When the soldier is hurt, this buff ends and another one starts. */
const whenHurt = (id: number, buff: number): Own => ({
  id,
  duration: 0,
  triggerEvent: 'onHurt',
  triggerLimit: 1,
  triggerTargetRelation: ['self'],
  triggerSkillEffectType: ['buff'],
  triggerSkillEffectParam: [buff],
});

/** The soldier's next attack has an extra effect on its target. */
const nextAttack = (id: number, effect: string, type: SkillEffect, param: number): Own => ({
  id,
  duration: 0,
  ...shown(effect),
  triggerEvent: 'onAttack',
  triggerLimit: 1,
  triggerTargetRelation: ['target'],
  triggerSkillEffectType: [type],
  triggerSkillEffectParam: [param],
});

/** Each attack has a chance of giving its target a buff. */
const everyAttack = (id: number, chance: number, buff: number): Own => ({
  ...nextAttack(id, 'zhongji', 'buff', buff),
  triggerLimit: 0,
  triggerChance: chance,
});

/** The soldier's next attack also damages the nearest enemies. Its target is usually one of them. */
const volley = (id: number, effect: string, targets: number): Own => ({
  ...nextAttack(id, effect, 'damagePercent', 100),
  triggerTargetRelation: ['hostile'],
  triggerTargetSearch: ['distance250'],
  triggerTargetCount: [targets],
});

// biome-ignore format: one line for each buff, so that they can be compared
const rows: Own[] = [
  change(1, 0, 'bingdongxinxing', ['moveSpeed', 'div', 2], ['attackInterval', 'mul', 2], ['spineScale', 'div', 2]),
  state(2, 5, 'qingtengchanrao', 'cantMove'),
  shield(3, 10, 20),
  change(4, 3, 'yizhiranshao', ['attack', 'percentAdd', 50]),
  state(6, 5, 'jushichongzhuang', 'cantAction'),
  whenHurt(7, 1007),
  change(8, 0, 'zhongji', ['criticalChance', 'add', 50], ['criticalDamage', 'add', 200]),
  change(9, 5, 'jisu', ['attackInterval', 'div', 2], ['spineScale', 'mul', 2]),
  change(10, 0, 'jianshe', ['splashDamage', 'add', 30]),
  change(11, 3, 'jiangdigongji', ['attack', 'div', 1.3]),
  change(12, 0, 'zhongji', ['extDamage', 'add', 30]),
  change(13, 0, 'jianshang', ['damageReduction', 'add', 20]),
  nextAttack(14, 'jisu', 'damageTimes', 2),
  nextAttack(15, 'zhongji', 'damagePercent', 200),
  change(16, 6, 'jisu', ['attackInterval', 'div', 2], ['spineScale', 'mul', 2]),
  volley(17, 'lianshe', 3),
  whenHurt(18, 1018),
  nextAttack(19, 'jisu', 'damageTimes', 1),
  everyAttack(20, 30, 1020),
  change(21, 0, 'jianshang', ['damageReduction', 'add', 25]),
  change(22, 0, 'shixue', ['suckBlood', 'add', 30], ['suckBloodChance', 'add', 100]),
  everyAttack(23, 25, 1020),
  nextAttack(24, 'zhongji', 'buff', 1024),
  change(25, 0, 'jianshe', ['splashDamage', 'add', 40]),
  volley(26, 'zhongji', 3),
  nextAttack(27, 'zhongji', 'damagePercent', 100),
  change(28, 0, 'jianshang', ['damageReduction', 'add', 30]),
  change(29, 7, 'jisu', ['attackInterval', 'div', 2], ['spineScale', 'mul', 2]),
  { ...change(30, 0, 'zhasha', ['oneHitKillChance', 'add', 50]), animations: ['generate'] },
  whenHurt(31, 1031),
  change(32, 0, 'shixue', ['suckBlood', 'add', 30], ['suckBloodChance', 'add', 100]),
  whenHurt(33, 1033),
  everyAttack(34, 30, 1020),
  change(35, 0, 'shixue', ['suckBlood', 'add', 35], ['suckBloodChance', 'add', 100]),
  change(36, 6, 'jisu', ['attackInterval', 'div', 2.5], ['spineScale', 'mul', 2.5]),
  state(37, 3, 'wudi', 'immuneDamage'),
  state(38, 5, 'jingu', 'cantAction'),
  change(39, 0, 'jianshang', ['damageReduction', 'add', 25]),
  change(40, 0, 'shixue', ['suckBlood', 'add', 30], ['suckBloodChance', 'add', 100]),
  whenHurt(41, 1041),
  change(42, 6, 'jisu', ['attackInterval', 'div', 2.5], ['spineScale', 'mul', 2.5]),
  change(43, 7, 'jisu', ['attackInterval', 'div', 2], ['spineScale', 'mul', 2]),
  change(44, 0, 'bingdongxinxing', ['moveSpeed', 'div', 2.5], ['attackInterval', 'mul', 2.5], ['spineScale', 'div', 2.5]),
  change(45, 5, 'jisu', ['attackInterval', 'div', 2], ['spineScale', 'mul', 2]),
  volley(46, 'zhongji', 2),
  change(48, 0, 'jianshang', ['damageReduction', 'add', 15]),
  change(49, 0, 'jianshe', ['splashDamage', 'add', 30]),
  change(50, 0, 'jianshe', ['splashDamage', 'add', 45]),
  change(51, 0, 'jianshang', ['damageReduction', 'add', 25]),
  change(52, 0, 'jianshang', ['damageReduction', 'add', 30]),
  change(53, 0, 'jianshe', ['splashDamage', 'add', 60]),
  shield(1007, 0, 25),
  shield(1018, 0, 20),
  state(1020, 3, 'yunxuan', 'cantAction'),
  state(1021, 3, 'mabi', 'cantMove'),
  state(1024, 3, 'mabi', 'cantMove'),
  shield(1031, 0, 30),
  shield(1033, 0, 30),
  shield(1041, 0, 30),
];

/** The buffs that soldiers get in battle. */
export const sSoldierBufferConfig = table<SoldierBufferRow>(
  rows.map((row) => ({ triggerLimit: 0, ...row, triggerInterval: 0 })),
);
