/*
 * Fills a skill's translated text with the skill's three current values.
 */
import { sSkillConfig } from '../data/skill_config';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { i18n } from '../ui/i18n';
import { LocalSkillPackage } from './local_skill';

/** Writes the skills' descriptions. */
export class VMSkill extends GModule {
  getDesc(skillID: number): string {
    const skill = sGGame.localModel.getModule(LocalSkillPackage).getSkill(skillID)!;
    // The placeholders are literal text in single quotes, and `replace` with a string changes only
    // the first occurrence of each.
    return i18n
      .t(sSkillConfig.getEntry(skillID)!.desc)
      .replace('${value1}', String(skill.getAttr1()))
      .replace('${value2}', String(skill.getAttr2()))
      .replace('${value3}', String(skill.getAttr3()));
  }
}
