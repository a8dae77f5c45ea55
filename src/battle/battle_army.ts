import type { LocalSkill } from '../army/local_skill';
import type { LocalSoldier } from '../army/local_soldier';
import type { SkillRow } from '../data/skill_config';

/** Each use makes a skill's cooldown so many times as long, until the battle ends. */
const cooldownGrowth = 1.5;

/** What the player has brought into a battle, and for how many battle seconds each of it must rest. */
export class BattleArmy {
  soldiers: LocalSoldier[] = [];
  skills: LocalSkill[] = [];
  private readonly rests = new Map<LocalSoldier | LocalSkill, number>();
  /** The next full cooldown of each skill, before the player's percentage. */
  private readonly skillCDs = new Map<number, number>();
  private skillPercent = 100;

  /** Soldiers are ready at once; skills begin with a full cooldown. */
  enter(soldiers: LocalSoldier[], skills: LocalSkill[], skillPercent: number): void {
    this.soldiers = soldiers;
    this.skills = skills;
    this.skillPercent = skillPercent;
    this.rests.clear();
    this.skillCDs.clear();
    for (const skill of skills) this.rests.set(skill, this.getSkillCD(skill.entry));
  }

  update(seconds: number): void {
    for (const [who, rest] of this.rests) if (rest > 0) this.rests.set(who, Math.max(0, rest - seconds));
  }

  getRest(who: LocalSoldier | LocalSkill): number {
    return this.rests.get(who) ?? 0;
  }

  trainNext(soldier: LocalSoldier): void {
    this.rests.set(soldier, soldier.entry.employSeconds);
  }

  /** Speed of the skill cooldowns in percent, 100 is normal. Running cooldowns change in proportion. */
  setSkillPercent(percent: number): void {
    const formerCDs = this.skills.map(({ entry }) => this.getSkillCD(entry));
    this.skillPercent = percent;
    for (const [index, skill] of this.skills.entries()) {
      this.rests.set(skill, (this.getRest(skill) * this.getSkillCD(skill.entry)) / formerCDs[index]);
    }
  }

  getSkillCD(entry: SkillRow): number {
    return Math.floor(this.getBaseCD(entry) / (this.skillPercent / 100));
  }

  useSkill(skill: LocalSkill): void {
    const { entry } = skill;
    this.skillCDs.set(entry.id, Math.floor(this.getBaseCD(entry) * cooldownGrowth));
    this.rests.set(skill, this.getSkillCD(entry));
  }

  private getBaseCD({ id, cd }: SkillRow): number {
    return this.skillCDs.get(id) || cd;
  }
}
