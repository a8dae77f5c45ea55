import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { look } from '../ui/kit';

/** What a level's button is given. */
export interface VipButtonUIData {
  selectCallback: () => void;
}

const selectedScale = 1;
const restScale = 0.8;
const locked = 0xa1a1a1;

/** A VIP level to look at: bright when the player has reached it, larger when it is chosen. */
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
    if (!this.normal) return;
    this.select.active = this.isSelected;
    this.normal.scale = this.isSelected ? selectedScale : restScale;
    const color = this.isUnlocked ? look.white : locked;
    this.normal.color = color;
    this.normal.getChildByName('Label_lv')!.color = color;
  }
}
