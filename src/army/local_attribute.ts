/*
 * Gives features one way to reach the attributes of the player, a skill or a soldier kind. A call
 * names the owner by type and id, `getSystem` finds that owner's AttributeSystem, and the named
 * slot in it takes the change. If the owner isn't found, writes do nothing and reads give 0.
 */
import { sPlayerAttributeConfig } from '../data/player_attribute_config';
import { type AttributeObjectType, eAttributeObjectType } from './attribute_object_type';
import type { AttributePos, AttributeRef } from './attribute_slot';
import { AttributeSystem } from './attribute_system';
import { LocalSkillPackage } from './local_skill';
import { LocalSoldierPackage } from './local_soldier';
import { PlayerAttributes } from './owners';

export { eAttributeObjectType } from './attribute_object_type';

/**
 * The player's attributes. Features add their bonuses here and read limits and rates. Nothing is saved: every feature
 * adds all its bonuses again in `start`.
 */
export class LocalAttribute extends PlayerAttributes {
  attributeSystem!: AttributeSystem;

  /**
   * Starts again from the table's values, so slots filled earlier are gone.
   */
  override load(): void {
    this.attributeSystem = new AttributeSystem();
    this.attributeSystem.init(sPlayerAttributeConfig);
  }

  /**
   * Adds to what the slot holds, so a repeated call counts twice.
   */
  addPosValue(
    objectType: AttributeObjectType,
    objectID: number,
    slot: string,
    attribute: AttributeRef,
    pos: AttributePos,
    value: number,
  ): void {
    this.getSystem(objectType, objectID)?.getSlot(slot).addPosValue(attribute, pos, value);
  }

  /**
   * Replaces the slot's value at this position: 3 set after 5 leaves 3.
   */
  setPosValue(
    objectType: AttributeObjectType,
    objectID: number,
    slot: string,
    attribute: AttributeRef,
    pos: AttributePos,
    value: number,
  ): void {
    this.getSystem(objectType, objectID)?.getSlot(slot).setPosValue(attribute, pos, value);
  }

  /**
   * Empties the slot for all attributes, not for a single one.
   */
  clear(objectType: AttributeObjectType, objectID: number, slot: string): void {
    this.getSystem(objectType, objectID)?.getSlot(slot).clear();
  }

  getValue(objectType: AttributeObjectType, objectID: number, attribute: AttributeRef): number {
    return this.getSystem(objectType, objectID)?.getValue(attribute) ?? 0;
  }

  /**
   * `objectID` is ignored for the player.
   */
  private getSystem(objectType: AttributeObjectType, objectID: number): AttributeSystem | undefined {
    switch (typeof objectType === 'string' ? eAttributeObjectType[objectType] : objectType) {
      case eAttributeObjectType.player:
        return this.attributeSystem;
      case eAttributeObjectType.skill:
        return this.localModel.findModule(LocalSkillPackage)?.getSkill(objectID)?.attributeSystem;
      case eAttributeObjectType.soldier:
        // Level values of the card are missing here, because they are added to clones of this
        // system.
        return this.localModel.findModule(LocalSoldierPackage)?.getSoldier(objectID)?._attributeSystem;
      default:
        return undefined;
    }
  }
}
