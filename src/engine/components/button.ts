import { Component } from '../component';
import type { Node } from '../node';
import type { TouchEvent } from '../touch';
import { Label } from './label';
import { Sprite } from './sprite';

/**
 * Emits "click" on its node, with this button as argument, when a touch starts and ends on it. The node gets the touch events too,
 * also while the button is not interactable.
 */
export class Button extends Component {
  /** Scale while pressed. 1 changes nothing. */
  pressedScale = 0.92;
  /** The node that is scaled. Null means the button's own node. */
  target: Node | null = null;
  /** Draws the button grey while it is not interactable. */
  greyWhenOff = false;
  private isInteractable = true;
  private restScaleX = 1;
  private restScaleY = 1;
  /** Id of the touch that presses the button. */
  private finger: number | null = null;

  get interactable(): boolean {
    return this.isInteractable;
  }
  set interactable(value: boolean) {
    if (this.isInteractable === value) return;
    this.isInteractable = value;
    if (!value) this.release();
    if (this.node && this.greyWhenOff) this.showGrey(!value);
  }

  override onLoad(): void {
    if (!this.isInteractable && this.greyWhenOff) this.showGrey(true);
    this.node.on('touch-start', this.press, this);
    this.node.on('touch-move', this.follow, this);
    this.node.on('touch-end', this.lift, this);
    this.node.on('touch-cancel', this.lost, this);
  }

  override onDisable(): void {
    this.release();
  }

  /** Shows the whole button in grey or in colour. It still answers touches. */
  showGrey(grey: boolean): void {
    for (const sprite of this.node.getComponentsInChildren(Sprite)) sprite.grey = grey;
    for (const label of this.node.getComponentsInChildren(Label)) label.grey = grey;
  }

  private press(event: TouchEvent): void {
    if (!this.live) return;
    event.stop();
    if (!this.isInteractable || this.finger !== null) return;
    const moved = this.target ?? this.node;
    this.finger = event.id;
    this.restScaleX = moved.scaleX;
    this.restScaleY = moved.scaleY;
    this.scaleBy(this.pressedScale);
  }

  private follow(event: TouchEvent): void {
    if (!this.live) return;
    event.stop();
    if (event.id === this.finger) this.scaleBy(this.node.hits(event.position) ? this.pressedScale : 1);
  }

  private lift(event: TouchEvent): void {
    if (!this.live) return;
    event.stop();
    if (event.id !== this.finger) return;
    const inside = this.node.hits(event.position);
    this.release();
    if (inside) this.node.emit('click', this);
  }

  private lost(event: TouchEvent): void {
    if (event.id === this.finger) this.release();
  }

  private release(): void {
    if (this.finger === null) return;
    this.scaleBy(1);
    this.finger = null;
  }

  private scaleBy(factor: number): void {
    const moved = this.target ?? this.node;
    moved.scaleX = this.restScaleX * factor;
    moved.scaleY = this.restScaleY * factor;
  }
}
