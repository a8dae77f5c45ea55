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

/** Two tips start at least this many seconds apart. */
const tipInterval = 0.2;

/** Message boxes, short tips and busy states for every feature. */
export class VMUI extends GModule {
  /** So far above the middle short messages stand: a screen may have something to show there. */
  tipHeight = 0;
  /** The short message that came last, and its words. */
  private tip?: { node: Node; text: string };
  private tips: string[] = [];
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

  /** The callback gets whether the box was confirmed. A system box stays while screens change. */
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

  openMessageTipUI(text: string): void {
    this.openTip('prefabs/common/message_tip_ui', text);
  }

  openMessageBlackTipUI(text: string): void {
    this.openMessageTipUI(text);
  }

  openStageTipUI(text: string): void {
    this.openTip('prefabs/common/stage_tip_ui', text);
  }

  /** Shows a short message as soon as the one before it has made room; one that waits already is not said twice. */
  addMessageTip(text: string): void {
    if (!this.tips.includes(text)) this.tips.push(text);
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

  /** Kept for its callers: nothing is opened. */
  openInputUI(_title: string, _callback: (text: string | undefined) => void, _system = false): void {}

  /** Something else wants to be read now. */
  closeTip(): void {
    this.tips = [];
    if (this.tip?.node.isValid) sGNode.destoryNode(this.tip.node);
  }

  /** Who taps and taps sees one message that begins again, not a pile of them. */
  private openTip(path: string, text: string): void {
    if (this.tip?.text === text && this.tip.node.isValid) {
      this.tip.node.getComponent(MessageTipUI)?.reset(text);
      return;
    }
    sGUI.openNoticeUI(path, (node) => {
      if (!node) return;
      node.y += this.tipHeight;
      node.getComponent(MessageTipUI)?.reset(text);
      this.tip = { node, text };
    });
  }

  private showTips(dt: number): void {
    this.time += dt;
    if (!this.tips.length || this.time - this.lastTip <= tipInterval) return;
    this.lastTip = this.time;
    this.openMessageTipUI(this.tips.shift()!);
  }
}
