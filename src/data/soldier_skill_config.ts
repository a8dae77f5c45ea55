import { table } from './table';

/** Soldiers that an effect reaches. "target" is the other soldier of the event that triggered a buff. */
export type TargetRelation = 'self' | 'friendly' | 'hostile' | 'target';
export type TargetSearch = 'none' | 'distance' | 'distance250' | 'lowestHP' | 'ground' | 'random';
export type SkillEffect =
  'buff' | 'damagePercent' | 'damageTargetMaxHPPercent' | 'damage' | 'damageTimes' | 'healPercent' | 'heal';

/** The effects of a skill or buff. Entry n of each array belongs to effect n. */
export interface EffectLists {
  triggerTargetRelation?: TargetRelation[];
  triggerTargetSearch?: TargetSearch[];
  /** Maximum number of soldiers that the effect reaches. */
  triggerTargetCount?: number[];
  triggerSkillEffectType?: SkillEffect[];
  /** A buff id, a percentage or an amount, depending on `triggerSkillEffectType`. */
  triggerSkillEffectParam?: number[];
}

export interface SoldierSkillRow extends EffectLists {
  id: number;
  name: string;
  desc: string;
  /** Cooldown in seconds. With 0, the soldier uses the skill only once. */
  cd: number;
  /** Figure shown on each soldier that the effect reaches, and its animations in order. */
  targetSpine?: string;
  targetAnimations?: string[];
  /** Figure shown on the soldier that uses the skill, and its animations in order. */
  spine?: string;
  animations?: string[];
  /** Animation of the soldier's own figure. */
  skillAnimation?: string;
}

type Own = Omit<SoldierSkillRow, 'name' | 'desc'>;

/** A skill that gives the soldier itself a buff. */
const selfBuff = (id: number, cd: number, buff: number): Own => ({
  id,
  cd,
  triggerTargetRelation: ['self'],
  triggerTargetCount: [1],
  triggerSkillEffectType: ['buff'],
  triggerSkillEffectParam: [buff],
});

/** A skill that gives up to `count` soldiers a buff. With "friendly", the soldier itself can be one of them. */
const buffOthers = (
  id: number,
  cd: number,
  relation: TargetRelation,
  search: TargetSearch,
  count: number,
  buff: number,
): Own => ({
  ...selfBuff(id, cd, buff),
  triggerTargetRelation: [relation],
  triggerTargetSearch: [search],
  triggerTargetCount: [count],
});

const rows: Own[] = [
  buffOthers(1, 20, 'hostile', 'distance', 5, 1),
  buffOthers(2, 30, 'hostile', 'random', 5, 2),
  buffOthers(3, 30, 'friendly', 'distance', 5, 3),
  {
    id: 4,
    cd: 30,
    triggerTargetRelation: ['self', 'friendly'],
    triggerTargetSearch: ['none', 'distance'],
    triggerTargetCount: [1, 5],
    triggerSkillEffectType: ['damageTargetMaxHPPercent', 'buff'],
    triggerSkillEffectParam: [50, 4],
  },
  {
    id: 5,
    cd: 20,
    triggerTargetRelation: ['friendly'],
    triggerTargetSearch: ['lowestHP'],
    triggerTargetCount: [1],
    triggerSkillEffectType: ['healPercent'],
    triggerSkillEffectParam: [100],
    targetSpine: 'spine/effect/shengminghuifu',
    targetAnimations: ['generate'],
  },
  buffOthers(6, 30, 'hostile', 'random', 3, 6),
  selfBuff(7, 15, 7),
  selfBuff(8, 0, 8),
  selfBuff(9, 15, 9),
  selfBuff(10, 0, 10),
  buffOthers(11, 15, 'hostile', 'distance250', 999, 11),
  selfBuff(12, 0, 12),
  selfBuff(13, 0, 13),
  selfBuff(14, 20, 14),
  selfBuff(15, 20, 15),
  selfBuff(16, 15, 16),
  selfBuff(17, 20, 17),
  selfBuff(18, 20, 18),
  selfBuff(19, 10, 19),
  selfBuff(20, 0, 20),
  selfBuff(21, 0, 21),
  selfBuff(22, 0, 22),
  selfBuff(23, 0, 23),
  selfBuff(24, 10, 24),
  selfBuff(25, 0, 25),
  selfBuff(26, 25, 26),
  selfBuff(27, 10, 27),
  selfBuff(28, 25, 28),
  selfBuff(29, 0, 29),
  selfBuff(30, 25, 30),
  selfBuff(31, 0, 31),
  selfBuff(32, 25, 32),
  selfBuff(33, 0, 33),
  selfBuff(34, 0, 34),
  selfBuff(35, 0, 35),
  selfBuff(36, 25, 36),
  selfBuff(37, 20, 37),
  buffOthers(38, 30, 'hostile', 'random', 3, 38),
  selfBuff(39, 0, 21),
  selfBuff(40, 0, 22),
  selfBuff(41, 30, 18),
  selfBuff(42, 25, 16),
  selfBuff(43, 25, 29),
  buffOthers(44, 30, 'hostile', 'distance', 5, 1),
  {
    id: 45,
    cd: 15,
    triggerTargetRelation: ['hostile'],
    triggerTargetSearch: ['ground'],
    triggerTargetCount: [999],
    triggerSkillEffectType: ['damagePercent'],
    triggerSkillEffectParam: [60],
  },
  selfBuff(46, 25, 29),
  selfBuff(47, 15, 26),
  selfBuff(48, 0, 48),
  selfBuff(49, 0, 49),
  selfBuff(50, 0, 50),
  selfBuff(51, 0, 51),
  selfBuff(52, 0, 52),
  selfBuff(53, 0, 53),
  selfBuff(54, 0, 22),
];

/** The skills of soldiers. They use them automatically in battle. */
export const sSoldierSkillConfig = table<SoldierSkillRow>(
  rows.map((row) => ({ ...row, name: `soldierSkill.name${row.id}`, desc: `soldierSkill.desc${row.id}` })),
);
