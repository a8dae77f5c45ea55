/*
 * Builds the description of a skill by filling its three current attribute values into the
 * translated text.
 */
import { sSkillConfig } from '../data/skill_config';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { i18n } from '../ui/i18n';
import { LocalSkillPackage } from './local_skill';

export class VMSkill extends GModule {
  getDesc(skillID: number): string {
    // The id must belong to a known skill, because neither lookup is checked.
    const skill = sGGame.localModel.getModule(LocalSkillPackage).getSkill(skillID)!;
    return i18n.t(sSkillConfig.getEntry(skillID)!.desc, {
      value1: skill.getAttr1(),
      value2: skill.getAttr2(),
      value3: skill.getAttr3(),
    });
  }
}
