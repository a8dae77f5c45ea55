import { Component } from '../engine/component';
import { Animation } from '../engine/components/animation';
import { director } from '../engine/director';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { sGNode } from './g_node';
import { sGUI } from './g_ui';

/** Milliseconds after a pop-up appears in which taps beside it are ignored, because they were meant for the old view. */
const surprise = 400;

/** Plays the opening animation of a pop-up, and closes the pop-up. `popFrame` adds this component. */
export class UIController extends Component {
  private closeCallback: (() => void) | null = null;
  private frames = 0;
  private seenAt = Number.POSITIVE_INFINITY;

  /** `callback` runs when the pop-up is closed, but not when the whole scene ends. */
  setCloseCallback(callback: () => void): void {
    this.closeCallback = callback;
  }

  onButtonCloseUI(): void {
    sGNode.destoryNode(this.node);
  }

  onTouchBeside(): void {
    if (host.ticks() - this.seenAt > surprise) this.onButtonCloseUI();
  }

  /** Opens another pop-up by its path below "prefabs/". */
  onButtonOpenDialogUI(path: string): void {
    sGUI.openDialogUI(`prefabs/${path}`);
  }

  override onLoad(): void {
    this.node.getComponent(Animation)?.play('ui_pop_anim');
  }

  override update(): void {
    // The pop-up is visible after the first frame, which may take long.
    if (++this.frames === 2) this.seenAt = host.ticks();
  }

  override onDestroy(): void {
    const callback = this.closeCallback;
    this.closeCallback = null;
    if (director.scene) callback?.();
  }
}

/** A click handler that closes the pop-up that contains the button. */
export function closeDialog(button: Component): void {
  for (let node: Node | null = button.node; node; node = node.parent) {
    const controller = node.getComponent(UIController);
    if (!controller) continue;
    controller.onButtonCloseUI();
    return;
  }
}
