import { table } from './table';

export interface SkillRow {
  id: number;
  name: string;
  /** Text key. "${value1}" to "${value3}" in the text are replaced by the first three attributes. */
  desc: string;
  icon: string;
  /** The card that unlocks the skill. */
  cardID: number;
  attr1?: number;
  attr2?: number;
  attr3?: number;
  /** Cooldown in seconds. */
  cd: number;
}

const row = (
  id: number,
  text: number,
  icon: number,
  cardID: number,
  cd: number,
  ...attr: number[]
): SkillRow => ({
  id,
  name: `skill.name${text}`,
  desc: `skill.desc${text}`,
  icon: `images/main/skill_icon/skill${icon}`,
  cardID,
  ...Object.fromEntries(attr.map((value, i) => [`attr${i + 1}`, value])),
  cd,
});

/** The skills that the player can use in battle. */
export const sSkillConfig = table<SkillRow>([
  row(1, 1, 1, 4, 20, 0, 400),
  row(2, 2, 2, 9, 30, 4, 0),
  row(3, 3, 3, 16, 30, 0),
  row(4, 4, 4, 21, 30, 4, 0),
  row(5, 5, 5, 1, 20, 0, 20),
  row(6, 6, 8, 13, 20, 0, 4, 0),
  row(7, 7, 11, 23, 20, 0, 0),
  // Skills that summon soldiers, one for each of the ages 2 to 7.
  row(8, 8, 14, 5, 40, 3, 2, 0),
  row(9, 9, 27, 8, 40, 3, 3, 0),
  row(10, 10, 15, 17, 40, 3, 4, 0),
  row(11, 8, 14, 20, 40, 3, 5, 0),
  row(12, 9, 15, 26, 40, 3, 6, 0),
  row(13, 10, 16, 29, 40, 3, 7, 0),
]);
