import type { LocalSkill } from '../army/local_skill';
import type { LocalSoldier } from '../army/local_soldier';
import type { SkillRow } from '../data/skill_config';

/** Each use multiplies the skill's cooldown by this factor until the battle ends. */
const cooldownGrowth = 1.5;

/** The soldiers and skills that the player takes into a battle, with their cooldowns in battle seconds. */
export class BattleArmy {
  soldiers: LocalSoldier[] = [];
  skills: LocalSkill[] = [];
  private readonly cooldowns = new Map<LocalSoldier | LocalSkill, number>();
  /** Full cooldown of each used skill, by skill id, before `skillPercent` is applied. */
  private readonly skillCDs = new Map<number, number>();
  private skillPercent = 100;

  /** Soldiers can be bought at once. Skills start with a full cooldown. */
  enter(soldiers: LocalSoldier[], skills: LocalSkill[], skillPercent: number): void {
    this.soldiers = soldiers;
    this.skills = skills;
    this.skillPercent = skillPercent;
    this.cooldowns.clear();
    this.skillCDs.clear();
    for (const skill of skills) this.cooldowns.set(skill, this.getSkillCD(skill.entry));
  }

  update(seconds: number): void {
    for (const [item, left] of this.cooldowns) {
      if (left > 0) this.cooldowns.set(item, Math.max(0, left - seconds));
    }
  }

  getRemainingCooldown(item: LocalSoldier | LocalSkill): number {
    return this.cooldowns.get(item) ?? 0;
  }

  trainNext(soldier: LocalSoldier): void {
    this.cooldowns.set(soldier, soldier.entry.employSeconds);
  }

  /** Speed of the skill cooldowns in percent, 100 is normal. Running cooldowns change in proportion. */
  setSkillPercent(percent: number): void {
    const formerCDs = this.skills.map(({ entry }) => this.getSkillCD(entry));
    this.skillPercent = percent;
    for (const [index, skill] of this.skills.entries()) {
      this.cooldowns.set(
        skill,
        (this.getRemainingCooldown(skill) * this.getSkillCD(skill.entry)) / formerCDs[index],
      );
    }
  }

  getSkillCD(entry: SkillRow): number {
    return Math.floor(this.getBaseCD(entry) / (this.skillPercent / 100));
  }

  useSkill(skill: LocalSkill): void {
    const { entry } = skill;
    this.skillCDs.set(entry.id, Math.floor(this.getBaseCD(entry) * cooldownGrowth));
    this.cooldowns.set(skill, this.getSkillCD(entry));
  }

  private getBaseCD({ id, cd }: SkillRow): number {
    return this.skillCDs.get(id) || cd;
  }
}
