import type { LocalEquip } from '../../cards/local_equip_package';
import { Component } from '../../engine/component';
import type { Label, Sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';

/** A piece of a hero's equipment. Grey until the player owns it, with a lock until he owns the hero. */
export class EquipSlotUI extends Component {
  iconSprite!: Sprite;
  levelNode!: Node;
  levelLabel!: Label;
  lockNode!: Node;
  equip?: LocalEquip;

  show(equip: LocalEquip, isLocked: boolean): void {
    const { level } = equip.record;
    this.equip = equip;
    sGNode.setSprite(this.iconSprite, equip.entry.icon, this);
    this.iconSprite.grey = !level;
    this.levelNode.active = level > 0;
    this.levelLabel.text = String(level);
    this.lockNode.active = isLocked;
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
