/*
 * Keeps one LocalSkill for each configured skill and answers which of them are owned or equipped.
 * `load` creates the skills with their own attribute systems, and `start` then links each to its
 * card, so it has to run after `load`. From then on the card decides whether a skill is active,
 * while bonuses in the attribute system change its numbers.
 */
import { sSkillAttributeConfig } from '../data/skill_attribute_config';
import { type SkillRow, sSkillConfig } from '../data/skill_config';
import type { GLocalModel } from '../framework/g_local_model';
import { LocalModule } from '../framework/local_module';
import { pickRandom } from '../framework/pick_random';
import { AttributeSystem } from './attribute_system';
import { CardOwner, type OwnedCard } from './owners';

/** A skill that the player uses in battle. Its card unlocks it, and other cards make it stronger. */
export class LocalSkill {
  localModel!: GLocalModel;
  entry!: SkillRow;
  /**
   * Stays undefined until the package's `start`.
   */
  card?: OwnedCard;
  attributeSystem!: AttributeSystem;

  /**
   * `skillID` must exist in the configuration, because the row is read without a check.
   */
  init(localModel: GLocalModel, skillID: number): void {
    this.localModel = localModel;
    this.entry = sSkillConfig.getEntry(skillID)!;
    this.attributeSystem = new AttributeSystem();
    this.attributeSystem.init(sSkillAttributeConfig);
    const slot = this.attributeSystem.getSlot('init');
    // The row's values form the base that percentages scale: 60 with a `percentAdd` of 30 reads as
    // 78. `attr4` isn't taken from the row.
    for (const id of ['attr1', 'attr2', 'attr3'] as const) {
      const value = this.entry[id];
      if (value) slot.addPosValue(id, 'init', value);
    }
  }

  /**
   * A skill without a card counts as level 0.
   */
  get active(): boolean {
    return (this.card?.getLevel() ?? 0) > 0;
  }

  getAttr1(): number {
    return this.attributeSystem.getValue('attr1');
  }

  getAttr2(): number {
    return this.attributeSystem.getValue('attr2');
  }

  getAttr3(): number {
    return this.attributeSystem.getValue('attr3');
  }

  getAttr4(): number {
    return this.attributeSystem.getValue('attr4');
  }
}

export class LocalSkillPackage extends LocalModule {
  /** By skill id, in ascending order. */
  _skillDic = new Map<number, LocalSkill>();

  /**
   * Creates new objects, so a LocalSkill kept from before no longer receives changes made through
   * the package.
   */
  override load(): void {
    this._skillDic.clear();
    for (const { id } of Object.values(sSkillConfig.config)) {
      const skill = new LocalSkill();
      skill.init(this.localModel, id);
      this._skillDic.set(id, skill);
    }
  }

  override start(): void {
    const cards = this.localModel.getModule(CardOwner);
    for (const skill of this._skillDic.values()) skill.card = cards?.getCard(skill.entry.cardID);
  }

  override stop(): void {
    this._skillDic.clear();
  }

  getSkill(skillID: number): LocalSkill | undefined {
    return this._skillDic.get(skillID);
  }

  /** The skills that the player takes into battle. */
  getSkillArrayEquiped(): LocalSkill[] {
    return [...this._skillDic.values()].filter((skill) => skill.active && skill.card?.record.equiped);
  }

  /**
   * The result may be undefined, so callers have to check it.
   */
  randomSkill(): LocalSkill | undefined {
    return pickRandom(this.getSkillArrayEquiped());
  }

  /** A random skill, owned or not. Used when the developer's switch turns cooldowns off. */
  debugRandomAllSkill(): LocalSkill | undefined {
    return pickRandom([...this._skillDic.values()]);
  }

  /**
   * Owning a skill is enough, so this can be true while no skill is equipped.
   */
  hasActiveSkill(): boolean {
    return [...this._skillDic.values()].some((skill) => skill.active);
  }
}
