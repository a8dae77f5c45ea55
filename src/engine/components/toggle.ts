import { Component } from '../component';
import type { Node } from '../node';
import { Button } from './button';

/** A button that stays on or off. Emits "toggle" on its node, with this component as argument, when it changes. */
export class Toggle extends Button {
  /** Shown while on. */
  checkMark: Node | null = null;
  /** Shown while off. */
  offMark: Node | null = null;
  private checked = false;

  get isChecked(): boolean {
    return this.checked;
  }
  set isChecked(value: boolean) {
    this.setChecked(value, true);
  }

  /** Changes the state without an event. */
  setCheckedSilently(value: boolean): void {
    this.setChecked(value, false);
  }

  override attached(): void {
    this.showMarks();
  }

  override onLoad(): void {
    super.onLoad();
    this.showMarks();
    this.node.on('click', this.toggled, this);
  }

  private toggled(): void {
    const group = this.group;
    if (this.checked && group && !group.allowNone) return;
    this.isChecked = !this.checked;
  }

  /** The nearest group around this toggle. */
  get group(): ToggleGroup | null {
    for (let node = this.node?.parent; node; node = node.parent) {
      const group = node.getComponent(ToggleGroup);
      if (group) return group;
    }
    return null;
  }

  private setChecked(value: boolean, tell: boolean): void {
    if (this.checked === value) return;
    this.checked = value;
    this.showMarks();
    if (value) this.group?.choose(this, tell);
    if (tell) this.node?.emit('toggle', this);
  }

  private showMarks(): void {
    if (this.checkMark) this.checkMark.active = this.checked;
    if (this.offMark) this.offMark.active = !this.checked;
  }
}

/** Allows only one of the toggles below this node to be on. */
export class ToggleGroup extends Component {
  /** True if a tap on the active toggle switches it off. */
  allowNone = false;

  get toggles(): Toggle[] {
    return this.node.getComponentsInChildren(Toggle).filter((toggle) => toggle.group === this);
  }

  get chosen(): Toggle | null {
    return this.toggles.find((t) => t.isChecked) ?? null;
  }

  /** @internal */
  choose(chosen: Toggle, tell: boolean): void {
    for (const toggle of this.toggles) {
      if (toggle === chosen) continue;
      if (tell) toggle.isChecked = false;
      else toggle.setCheckedSilently(false);
    }
  }
}
