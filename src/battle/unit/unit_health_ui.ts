/*
 * Copies a unit's hit points into a progress bar and an optional label. `lateUpdate` compares the
 * current values with the last ones shown and redraws only after a difference, since a change of
 * `hp` sends no event. The hurt event only sets `hurted`, which `refresh` reads when it decides
 * whether a soldier's bar is visible.
 */
import { sAvatarConfig } from '../../data/avatar_config';
import { GameDefine } from '../../data/game_define';
import { Component } from '../../engine/component';
import type { Label } from '../../engine/components/label';
import type { ProgressBar } from '../../engine/components/progress_bar';
import type { Sprite } from '../../engine/components/sprite';
import type { Node } from '../../engine/node';
import { Fighter } from './fighter';
import { Unit } from './unit';
import { UnitAttribute } from './unit_attribute';
import { sUnitHealthEvent } from './unit_event';
import { UnitHealth } from './unit_health';

/** The health bar of a unit. A soldier's bar is hidden until he is damaged. */
export class UnitHealthUI extends Component {
  hpProgressBar!: ProgressBar;
  /** Gets the colour of the unit's side. */
  hpBarSprite: Sprite | null = null;
  unitNode!: Node;
  hpLabel: Label | null = null;
  /** Must be set for a soldier. Otherwise his bar stays hidden when he is damaged. */
  hurtRoot: Node | null = null;

  health = 1;
  maxHealth = 1;
  /**
   * Starts as true, so the unit is drawn once even if its values equal the initial 1 and 1.
   */
  dirty = true;
  hurted = false;
  private unitHealth: UnitHealth | null = null;
  private unitAttribute!: UnitAttribute;

  override onEnable(): void {
    if (this.hurtRoot) this.unitNode.on(sUnitHealthEvent.hurt, this.markHurt, this);
  }

  override onDisable(): void {
    this.unitNode.targetOff(this);
  }

  override lateUpdate(): void {
    if (!this.unitHealth && !this.findUnit()) return;
    const health = this.unitHealth!.hp;
    // Rounded down like `hp`, so full health fills the bar: with a maximum of 100.5, 100 / 100
    // gives 1.
    const maxHealth = Math.floor(this.unitAttribute.attributeSystem.getValue('maxHP'));
    if (health !== this.health || maxHealth !== this.maxHealth) {
      this.health = health;
      this.maxHealth = maxHealth;
      this.dirty = true;
    }
    if (this.dirty) this.refresh();
  }

  private markHurt(): void {
    // Doesn't request a redraw. The bar appears with the next change of the hit points or their
    // maximum.
    this.hurted = true;
  }

  private findUnit(): boolean {
    this.unitHealth = this.unitNode.getComponent(UnitHealth);
    const unit = this.unitNode.getComponent(Unit);
    if (!this.unitHealth || !unit) return false;
    this.unitAttribute = this.unitNode.getComponent(UnitAttribute)!;
    if (this.hpBarSprite) this.hpBarSprite.node.color = GameDefine.teamColorArray[unit.teamID];
    return true;
  }

  private refresh(): void {
    this.dirty = false;
    const fighter = this.unitNode.getComponent(Fighter);
    const bar = this.hpProgressBar;
    bar.progress = this.health / this.maxHealth;
    bar.node.active = !fighter || this.hurted;
    // Only a bar whose component sits on the unit's own node is moved to the avatar's height.
    if (fighter && this.node === this.unitNode) {
      bar.node.y = sAvatarConfig.getEntry(fighter.soldier.avatar)!.hpHeight;
    }
    if (!this.hpLabel) return;
    this.hpLabel.node.active = bar.node.active;
    this.hpLabel.text = String(this.health);
  }
}
