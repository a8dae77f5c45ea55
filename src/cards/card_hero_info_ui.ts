/*
 * Fills the part of the card dialog that is specific to soldiers: strength at the current and the
 * next level, and the skill. The base class calls `showValues` on each refresh, after it has
 * decided whether the panel of the next level is visible. The numbers come from the soldier that
 * belongs to the card, and the skill comes from the config tables.
 */
import { LocalSoldierPackage } from '../army/local_soldier';
import { sSoldierBufferConfig } from '../data/soldier_buffer_config';
import { type SoldierSkillRow, sSoldierSkillConfig } from '../data/soldier_skill_config';
import type { Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { i18n } from '../ui/i18n';
import { getValidColor } from '../ui/valid_color';
import { CardInfoUI } from './card_info_ui';
import type { LocalCard } from './local_card';

export interface StrengthLabels {
  maxHP: Label;
  attack: Label;
  attackInterval: Label;
}

/** The dialog of a soldier card. */
export class CardHeroInfoUI extends CardInfoUI {
  current!: StrengthLabels;
  next!: StrengthLabels;
  magicSkillDescLabel!: Label;
  magicSkillCDLabel!: Label;
  /** Visible when the soldier's skill is passive. */
  magicSkillPassiveNode!: Node;

  /**
   * A card at level 0 shows the values of level 1, in the colour that `getValidColor` gives for
   * false. At level 3 the two panels show levels 3 and 4. At full level the labels in `next` keep
   * their old text, which isn't seen because the base class hides their panel.
   */
  protected override showValues(card: LocalCard): void {
    const level = card.getLevel();
    this.showStrength(this.current, card, level || 1);
    const color = getValidColor(level > 0);
    for (const label of Object.values(this.current)) label.node.color = color;
    if (!card.isLevelFull()) this.showStrength(this.next, card, level + 1);
    this.showSkill(card);
  }

  /**
   * Without a soldier for the card, the labels stay as they are. Talents are added only for an
   * active card, and before the values are read, so that both panels include them.
   */
  private showStrength(labels: StrengthLabels, card: LocalCard, level: number): void {
    const soldier = sGGame.localModel.getModule(LocalSoldierPackage).getSoldierByCard(card.entry.id);
    if (!soldier) return;
    const system = soldier.getPlayerSoldierLevelAttributeSystem(level);
    if (card.isActive()) soldier.addTalents(system);
    labels.maxHP.text = sGNumber.toHuman(system.getValue('maxHP'));
    labels.attack.text = sGNumber.toHuman(system.getValue('attack'));
    labels.attackInterval.text = String(system.getValue('attackInterval'));
  }

  private showSkill(card: LocalCard): void {
    const soldier = sGGame.localModel.getModule(LocalSoldierPackage).getSoldierByCard(card.entry.id);
    const skill = sSoldierSkillConfig.getEntry(soldier?.entry.skillID ?? 0);
    this.magicSkillDescLabel.text = i18n.t(card.entry.desc);
    // A skill counts as passive if it has no `cd`, or if its buff never runs out. Without a skill,
    // both the cooldown and the passive mark are hidden.
    const isPassive = !!skill && (!skill.cd || givesLastingBuff(skill));
    this.magicSkillCDLabel.node.parent!.active = !!skill && !isPassive;
    this.magicSkillCDLabel.text = `${skill?.cd}${i18n.t('time.second')}`;
    this.magicSkillPassiveNode.active = isPassive;
  }
}

/** True if the soldier keeps the skill's buff for the whole battle. Then using the skill again changes nothing. */
function givesLastingBuff(skill: SoldierSkillRow): boolean {
  // Only the first relation, effect type and parameter are looked at. A skill with `cd` 8 whose
  // first effect is a buff on 'self' with `duration` 0 and no `triggerLimit` is shown as passive.
  // With `duration` 5 it shows its cooldown.
  const isOwnBuff =
    skill.triggerTargetRelation?.[0] === 'self' && skill.triggerSkillEffectType?.[0] === 'buff';
  const buff = isOwnBuff ? sSoldierBufferConfig.getEntry(skill.triggerSkillEffectParam?.[0]) : undefined;
  return !!buff && !buff.duration && !buff.triggerLimit;
}
