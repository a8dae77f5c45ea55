/*
 * Turns attribute ids, bonus positions and numbers into display text. The object type picks one of
 * three tables, whose entry supplies the name, the unit and the sign rule. One method writes the
 * bare number, and the two description methods put a name or a phrase in front of its result. A
 * missing or zero bonus gives an empty text and an error in the log. The class keeps no state, so
 * the order of calls doesn't matter.
 */
import type { AttributeTable } from '../data/attribute_row';
import { sPlayerAttributeConfig } from '../data/player_attribute_config';
import { sSkillAttributeConfig } from '../data/skill_attribute_config';
import { sSoldierAttributeConfig } from '../data/soldier_attribute_config';
import { sGLog } from '../framework/g_log';
import { GModule } from '../framework/g_module';
import { i18n } from '../ui/i18n';
import { type AttributeObjectType, eAttributeObjectType } from './attribute_object_type';
import { type AttributePos, type AttributeRef, eAttributePos } from './attribute_slot';
import { type AttributeSystem, eAttributeValueType } from './attribute_system';

/**
 * The record type demands a table for each member of the enum, so a new object type doesn't
 * compile until it has one here.
 */
const tables: Record<eAttributeObjectType, AttributeTable> = {
  [eAttributeObjectType.player]: sPlayerAttributeConfig,
  [eAttributeObjectType.skill]: sSkillAttributeConfig,
  [eAttributeObjectType.soldier]: sSoldierAttributeConfig,
};

/** Writes attributes and bonuses as text. */
export class VMAttribute extends GModule {
  getAttributeConfig(objectType: AttributeObjectType): AttributeTable {
    // Callers may pass the enum's member or its name; "player" is first mapped to its member.
    return tables[typeof objectType === 'string' ? eAttributeObjectType[objectType] : objectType];
  }

  getAttributeName(objectType: AttributeObjectType, attributeID: string): string {
    const name = this.getAttributeConfig(objectType).getEntry(attributeID)?.name;
    // An unknown id or an entry without a name still gives a text, such as "(miss)foo" for the id
    // "foo".
    return name ? i18n.t(name) : `(miss)${attributeID}`;
  }

  /** Example: "+5%" or "x1.5". */
  formatAttributeEffectValueString(
    objectType: AttributeObjectType,
    attributeID: string,
    pos: AttributePos,
    value: number | undefined,
    sign = false,
    unit = false,
    negate = false,
  ): string {
    if (!hasValue(value)) return '';
    // Flips the number before the plus is decided: -10 with `negate` and `sign` at position "add"
    // becomes "+10".
    const shown = negate ? -value : value;
    const plus = sign && shown > 0 ? '+' : '';
    switch (typeof pos === 'string' ? eAttributePos[pos] : pos) {
      case eAttributePos.init:
        // A starting value gets no plus, even when `sign` is set.
        return shown + (unit ? this.getUnit(objectType, attributeID) : '');
      case eAttributePos.add:
      case eAttributePos.extend:
        return plus + shown + (unit ? this.getUnit(objectType, attributeID) : '');
      case eAttributePos.percentAdd:
        // The percent sign belongs to the position, so `unit` has no effect here.
        return `${plus}${shown}%`;
      case eAttributePos.mul:
        return (sign ? 'x' : '') + shown;
      default:
        // The remaining position is written as a divisor: 2 gives "/2" with `sign`, and "2"
        // without it.
        return (sign ? '/' : '') + shown;
    }
  }

  /** The attribute's name and the bonus. */
  formatAttributeEffectDesc(
    objectType: AttributeObjectType,
    attributeID: string,
    pos: AttributePos,
    value: number | undefined,
  ): string {
    if (!hasValue(value)) return '';
    // For an attribute marked as negative, a reduction is shown as a gain, with its sign turned
    // round.
    const negate = !!this.getAttributeConfig(objectType).getEntry(attributeID)?.isNegative;
    const effect = this.formatAttributeEffectValueString(
      objectType,
      attributeID,
      pos,
      value,
      true,
      true,
      negate,
    );
    return `${this.getAttributeName(objectType, attributeID)} ${effect}`;
  }

  /** The text that announces an increase. */
  formatAttributeAddDesc(
    objectType: AttributeObjectType,
    attributeID: string,
    pos: AttributePos,
    value: number | undefined,
  ): string {
    if (!hasValue(value)) return '';
    // The phrase already says that the value rises, so the number follows without a plus: 5 at
    // "percentAdd" ends in "5%".
    return (
      i18n.t('attribute.effectAdd') +
      this.formatAttributeEffectValueString(objectType, attributeID, pos, value, false, true)
    );
  }

  formatAttributeValueString(
    system: AttributeSystem | undefined,
    attribute: AttributeRef,
    type: eAttributeValueType,
  ): string {
    if (!system || type >= eAttributeValueType.max) return '';
    // Zero is a valid total here and is written as "0", unlike in the methods for bonuses.
    return system.getValue(attribute, type) + (type === eAttributeValueType.percent ? '%' : '');
  }

  private getUnit(objectType: AttributeObjectType, attributeID: string): string {
    const unitName = this.getAttributeConfig(objectType).getEntry(attributeID)?.unitName;
    return unitName ? i18n.t(unitName) : '';
  }
}

function hasValue(value: number | undefined): value is number {
  // Zero and NaN count as missing too, not just undefined.
  if (!value) sGLog.error('attributeValue not exist!');
  return !!value;
}
