import { table } from './table';

/** A talent of the hero: more hit points, more attack, or a new skin with its own skills. */
export interface XbjqTalentRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  maxLevel: number;
  attributeType2?: 'maxHP' | 'attack';
  initValue?: number;
  levelAddValue?: number;
  /** Price of the first level in talent points. */
  initPoint: number;
  /** Increase of the price for each further level. */
  levelAddPoint: number;
  /** Row of `sSoldierSkinConfig` that the hero wears from now on. */
  skin?: number;
  /** Number of the frame around the talent, 1 to 6. */
  bgIndex: number;
}

type Strength = [maxLevel: number, value: number, points: number, morePoints: number];

/** Each step has three talents: hit points, attack and a new skin. */
const steps: { maxHP: Strength; attack: Strength; skinPoints: number }[] = [
  { maxHP: [5, 40, 10, 5], attack: [5, 8, 35, 5], skinPoints: 150 },
  { maxHP: [7, 80, 110, 10], attack: [7, 10, 180, 10], skinPoints: 1200 },
  { maxHP: [8, 100, 300, 20], attack: [8, 12, 460, 20], skinPoints: 3000 },
  { maxHP: [10, 100, 600, 30], attack: [10, 12, 900, 30], skinPoints: 8000 },
  { maxHP: [10, 100, 1200, 40], attack: [10, 15, 1600, 40], skinPoints: 15_000 },
  { maxHP: [10, 100, 2000, 50], attack: [10, 20, 2500, 50], skinPoints: 25_000 },
];

const texts = (id: number) => ({ id, name: `talent.name${id}`, desc: `talent.desc${id}` });

export const sXbjqTalentConfig = table<XbjqTalentRow>(
  steps.flatMap(({ maxHP, attack, skinPoints }, step) => {
    const first = step * 3 + 1;
    const bgIndex = step + 1;
    const strength = (
      id: number,
      attributeType2: 'maxHP' | 'attack',
      [maxLevel, value, initPoint, levelAddPoint]: Strength,
    ): XbjqTalentRow => ({
      ...texts(id),
      icon: `images/main/buff_icon/buff_icon${attributeType2 === 'maxHP' ? 48 : 49}`,
      maxLevel,
      attributeType2,
      initValue: value,
      levelAddValue: value,
      initPoint,
      levelAddPoint,
      bgIndex,
    });
    return [
      strength(first, 'maxHP', maxHP),
      strength(first + 1, 'attack', attack),
      {
        ...texts(first + 2),
        icon: `images/tf/tf${bgIndex}`,
        maxLevel: 1,
        initPoint: skinPoints,
        levelAddPoint: 0,
        skin: step + 2,
        bgIndex,
      },
    ];
  }),
);
