import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { sGAppEvent } from '../framework/g_app_event';
import { GModule } from '../framework/g_module';
import { sGNode } from './g_node';
import { sGUI } from './g_ui';
import { i18n } from './i18n';
import { MB_OK, MB_OKCANCEL } from './message_box_type';
import { MessageBoxUI } from './message_box_ui';
import { MessageTipUI } from './message_tip_ui';
import { TimeOutDestory } from './widgets/time_out_destory';

type Confirmed = ((confirmed: boolean) => void) | null;

/** Minimum number of seconds between two tips. */
const tipInterval = 0.2;

/** Shows message boxes, short messages ("tips") and loading covers. */
export class VMUI extends GModule {
  /** Distance of tips above the middle of the screen. A screen can change it, so that tips don't cover its middle. */
  tipHeight = 0;
  /** The last tip. */
  private tip?: { node: Node; text: string };
  private tips: { text: string; height?: number }[] = [];
  private time = 0;
  private lastTip = 0;
  private subscribed = false;

  openLoadingUI(key: string, ready?: () => void): void {
    sGUI.openLoading(key, ready);
  }

  closeLoadingUI(key: string): void {
    sGUI.closeLoading(key);
  }

  openMessageBoxOKUI(text: string, callback?: Confirmed, system = false): void {
    this.openMessageBoxUI(MB_OK, undefined, text, callback, system);
  }

  openMessageBoxOKCancelUI(text: string, callback?: Confirmed, system = false): void {
    this.openMessageBoxUI(MB_OKCANCEL, undefined, text, callback, system);
  }

  openMessageBoxGotoCancelUI(text: string, callback?: Confirmed): void {
    this.openMessageBoxUI(MB_OKCANCEL, undefined, text, callback, false, 'messagebox.gotoShop');
  }

  /** `callback` gets true if the player confirms. A `system` box stays open when the screen changes. */
  openMessageBoxUI(
    type: number,
    caption: string | undefined,
    text: string,
    callback?: Confirmed,
    system = false,
    labelConfirm?: string,
  ): void {
    const path = 'prefabs/common/message_box_ui';
    const opened = (node: Node | null) => {
      node?.getComponent(MessageBoxUI)?.init(type, caption, text, callback, labelConfirm);
    };
    if (system) sGUI.openSystemUI(path, opened);
    else sGUI.openDialogUI(path, opened);
  }

  openMessageTipUI(text: string, height?: number): void {
    this.openTip('prefabs/common/message_tip_ui', text, height);
  }

  openMessageBlackTipUI(text: string): void {
    this.openMessageTipUI(text);
  }

  openStageTipUI(text: string): void {
    this.openTip('prefabs/common/stage_tip_ui', text);
  }

  /** Queues a tip. Does nothing if the same text is already waiting. `height` replaces `tipHeight` for this tip. */
  addMessageTip(text: string, height?: number): void {
    if (!this.tips.some((tip) => tip.text === text)) this.tips.push({ text, height });
    if (this.subscribed) return;
    this.subscribed = true;
    director.on(sGAppEvent.update, this.showTips, this);
  }

  openNotEnoughGem(): void {
    this.addMessageTip(i18n.t('currency.gemNotEnough'));
  }

  /** Shows a notice for some seconds. */
  openTimeOutNoticeUI(path: string, seconds = 1): void {
    sGUI.openNoticeUI(path, (node) => {
      if (node) sGNode.addUniqueComponent(node, TimeOutDestory).timeout = seconds;
    });
  }

  /** Does nothing. */
  openInputUI(_title: string, _callback: (text: string | undefined) => void, _system = false): void {}

  /** Closes the visible tip and drops all waiting ones. */
  closeTip(): void {
    this.tips = [];
    if (this.tip?.node.isValid) sGNode.destoryNode(this.tip.node);
  }

  /** If the same text is still visible, restarts it instead of opening another tip. */
  private openTip(path: string, text: string, height = this.tipHeight): void {
    if (this.tip?.text === text && this.tip.node.isValid) {
      this.tip.node.getComponent(MessageTipUI)?.reset(text);
      return;
    }
    sGUI.openNoticeUI(path, (node) => {
      if (!node) return;
      node.y += height;
      node.getComponent(MessageTipUI)?.reset(text);
      this.tip = { node, text };
    });
  }

  private showTips(dt: number): void {
    this.time += dt;
    if (!this.tips.length || this.time - this.lastTip <= tipInterval) return;
    this.lastTip = this.time;
    const { text, height } = this.tips.shift()!;
    this.openMessageTipUI(text, height);
  }
}
