/*
 * Gives one side its building, with hit points, a look that depends on the age, and a collapse.
 * `init` has to come first, because the skin and the checks use the unit, health and attributes
 * that it sets up. The skin is created separately through a callback and replaced when the age
 * changes. Whoever runs the battle calls `checkBomb` to turn lost hit points into the collapse.
 */
import { AttributeSystem } from '../../army/attribute_system';
import { type AgeRow, sAgeConfig } from '../../data/age_config';
import { sAudioConfig } from '../../data/audio_config';
import { GameDefine } from '../../data/game_define';
import { sSoldierAttributeConfig } from '../../data/soldier_attribute_config';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import type { BattleField } from '../battle_field';
import { enumTeam, enumUnitType } from '../battle_type';
import { Unit } from '../unit/unit';
import { UnitAttribute } from '../unit/unit_attribute';
import { UnitHealth } from '../unit/unit_health';
import { BaseLook } from './base_look';

/** The base of one side. It collapses when it has no hit points left. */
export class BuildingBase extends Component {
  /** Parent of the building's node. */
  skinRoot!: Node;
  ageEntry?: AgeRow;
  unit!: Unit;
  unitHealth!: UnitHealth;
  unitAttribute!: UnitAttribute;
  skinNode: Node | null = null;
  isBombed = false;

  init(unitID: number, age: number, team: enumTeam, maxHP: number, battleManager: BattleField): void {
    this.unit = sGNode.addUniqueComponent(this.node, Unit);
    this.unitHealth = sGNode.addUniqueComponent(this.node, UnitHealth);
    this.unitAttribute = sGNode.addUniqueComponent(this.node, UnitAttribute);
    this.unit.init(unitID, enumUnitType.soldier, team, battleManager);
    this.ageEntry = sAgeConfig.getEntry(age);
    // The base has its own attributes with a single value, the maximum hit points, so `maxHP`
    // below returns the number passed in.
    const values = new AttributeSystem();
    values.init(sSoldierAttributeConfig);
    values.getSlot('init').setPosValue('maxHP', 'init', maxHP);
    this.unitAttribute.attributeSystem = values;
    // Must follow the assignment of the attributes, because the getter reads them.
    this.unitHealth.hp = this.maxHP;
  }

  setLevel(age: number): void {
    this.ageEntry = sAgeConfig.getEntry(age);
    // An inactive base only remembers the age; `onEnable` builds the skin later.
    if (this.node.activeInHierarchy) this.setSkin();
  }

  override onEnable(): void {
    this.scheduleSoon(this.setSkin);
  }

  override onDisable(): void {
    this.clearSkin();
  }

  setSkin(): void {
    if (!this.ageEntry) return;
    // Removes the old building first, so that two never stand in `skinRoot` together.
    this.clearSkin();
    const { prefab, faceRight } = this.ageEntry;
    const built = (skin: Node | null) => {
      this.skinNode = skin;
      if (!skin) return;
      // The player's base looks right and the enemy's left. A picture that faces right is
      // therefore mirrored only for the enemy.
      const mirrored = (this.unit.teamID === enumTeam.player) !== faceRight;
      // Taking the absolute value first makes the result independent of the prefab's own sign: 0.8
      // or -0.8 gives -0.8 when mirrored.
      skin.scaleX = Math.abs(skin.scaleX) * (mirrored ? -1 : 1);
      this.skinRoot.addChild(skin);
      skin.getComponent(BaseLook)?.follow(this.unit, this.unitHealth, this.maxHP);
    };
    sGNode.createNode(prefab, built, this);
  }

  /** Destroys the base when it has no hit points left. Returns true only for the call that destroyed it. */
  checkBomb(): boolean {
    const { skinNode, unit, node } = this;
    // Without a skin there is nothing to collapse, so the call returns false even at zero hit
    // points and has to be repeated.
    if (!skinNode || this.isBombed || !this.unitHealth.isDead()) return false;
    this.isBombed = true;
    sGAudio.playEffect(sAudioConfig.config.bomb);
    const field = unit.battleManager!;
    field.createParticleScaleX(GameDefine.prefabParticleBaseBomb, node.x, node.y, skinNode.scaleX, {});
    // The ruins go into the field's root, not under this node, so hiding the base leaves them
    // visible.
    skinNode.getComponent(BaseLook)?.fall(field.unitRoot, node.x, node.y, node.zIndex);
    // Hides the base but keeps its node and components for code that still reads them.
    node.opacity = 0;
    return true;
  }

  get maxHP(): number {
    return this.unitAttribute.attributeSystem.getValue('maxHP');
  }

  private clearSkin(): void {
    sGNode.targetOff(this);
    this.skinNode?.destroy();
    this.skinNode = null;
  }
}
