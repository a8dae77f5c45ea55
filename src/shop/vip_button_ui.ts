/*
 * Draws one level button from two flags, selected and unlocked. Each setter stores its flag and
 * redraws everything from both. A tap changes nothing here: it only calls back, and the owner
 * decides which button is selected.
 */
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { look } from '../ui/kit';

export interface VipButtonUIData {
  selectCallback: () => void;
}

const selectedScale = 1;
/**
 * An unselected button is shrunk, so art 116 wide appears about 93 wide.
 */
const normalScale = 0.8;
const lockedColor = 0xa1a1a1;

/** The button of a VIP level. It is bright if the player has reached the level, and larger while it is selected. */
export class VipButtonUI extends Component {
  private isSelected = false;
  private isUnlocked = false;
  private normal!: Node;
  private select!: Node;

  init(data: VipButtonUIData): this {
    this.node.on('click', () => data.selectCallback(), this);
    return this;
  }

  override onLoad(): void {
    this.normal = this.node.getChildByName('normal')!;
    this.select = this.node.getChildByName('select')!;
  }

  override onEnable(): void {
    this.refresh();
  }

  setSelected(isSelected: boolean): void {
    this.isSelected = isSelected;
    this.refresh();
  }

  setUnlocked(isUnlocked: boolean): void {
    this.isUnlocked = isUnlocked;
    this.refresh();
  }

  private refresh(): void {
    // The setters can run before `onLoad` has found the children. Their flags are kept, and
    // `onEnable` draws them later.
    if (!this.normal) return;
    this.select.active = this.isSelected;
    this.normal.scale = this.isSelected ? selectedScale : normalScale;
    const color = this.isUnlocked ? look.white : lockedColor;
    this.normal.color = color;
    this.normal.getChildByName('Label_lv')!.color = color;
  }
}
