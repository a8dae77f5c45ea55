import { Component } from '../engine/component';
import { Animation } from '../engine/components/animation';
import { director } from '../engine/director';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { sGNode } from './g_node';
import { sGUI } from './g_ui';

/** Milliseconds in which a tap still is meant for what stood there before this pop-up was seen. */
const surprise = 400;

/** Every pop-up has one: it lets the pop-up appear and closes it. */
export class UIController extends Component {
  private closeCallback: (() => void) | null = null;
  private frames = 0;
  private seenAt = Number.POSITIVE_INFINITY;

  /** Runs once when the pop-up has closed, whatever closed it; not when the whole scene ends. */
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
    // The first frame may take long, and nobody sees the pop-up before its end.
    if (++this.frames === 2) this.seenAt = host.ticks();
  }

  override onDestroy(): void {
    const callback = this.closeCallback;
    this.closeCallback = null;
    if (director.scene) callback?.();
  }
}

/** For click handlers: closes the pop-up in which the button stands. */
export function closeDialog(button: Component): void {
  for (let node: Node | null = button.node; node; node = node.parent) {
    const controller = node.getComponent(UIController);
    if (!controller) continue;
    controller.onButtonCloseUI();
    return;
  }
}
