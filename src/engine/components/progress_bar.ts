import { Component } from '../component';
import { clamp } from '../math';
import { Sprite } from './sprite';

/** Shows a progress from 0 to 1 by the length of a sprite. */
export class ProgressBar extends Component {
  /** The sprite that shows the progress. Null means the first one below the node. */
  bar: Sprite | null = null;
  mode: 'horizontal' | 'vertical' | 'filled' = 'horizontal';
  /** Length at progress 1. 0 uses the sprite's initial size. */
  totalLength = 0;
  private value = 0;

  get progress(): number {
    return this.value;
  }
  set progress(value: number) {
    this.value = clamp(Number.isFinite(value) ? value : 0, 0, 1);
    this.show();
  }

  override onLoad(): void {
    this.show();
  }

  private show(): void {
    if (!this.node) return;
    this.bar ??= this.node.getComponentsInChildren(Sprite).find((s) => s.node !== this.node) ?? null;
    const bar = this.bar;
    if (!bar?.node) return;
    if (this.mode === 'filled') {
      bar.type = 'filled';
      bar.fillRange = this.value;
      return;
    }
    const vertical = this.mode === 'vertical';
    this.totalLength ||= vertical ? bar.node.height : bar.node.width;
    const length = this.totalLength * this.value;
    if (vertical) bar.node.height = length;
    else bar.node.width = length;
  }
}
