/*
 * Shows the dialog for a missing video according to `skipAdType` in the client config. The prefab
 * supplies the fields, `onLoad` connects the buttons, and `onEnable` sets text and captions again
 * whenever the dialog is enabled.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { sClientConfig } from './client_config';
import { sThirdPlatformUtil } from './third_platform_util';

/** Offers to share or to buy when no video is available. */
export class SkipAdUI extends Component {
  buttonClose!: Button;
  buttonSkip!: Button;
  labelDesc!: Label;
  /** Shown on the skip button when sharing is offered. */
  nodeShare!: Node;
  /** Shown on the skip button when buying is offered. */
  nodeBuy!: Node;
  labelPrice!: Label;

  private callback?: (ok: boolean) => void;

  /**
   * Call this before the player can tap, because `skip` passes on the callback that is stored at
   * that moment.
   */
  reset(callback: (ok: boolean) => void): void {
    this.callback = callback;
  }

  override onLoad(): void {
    this.buttonClose.node.on('click', this.close, this);
    this.buttonSkip.node.on('click', this.skip, this);
  }

  override onEnable(): void {
    const type = sClientConfig.config.skipAdType;
    this.nodeShare.active = type === 'share';
    this.nodeBuy.active = type === 'buy';
    this.labelPrice.text = '';
    // A type other than these two leaves both captions hidden and shows "Error!".
    if (type === 'share') this.labelDesc.text = i18n.t('ad.ADNotReadyButCanSkipByShare');
    else if (type === 'buy') this.labelDesc.text = i18n.t('ad.ADNotReadyButCanSkip');
    else this.labelDesc.text = 'Error!';
  }

  private skip(): void {
    // The dialog is destroyed right after this call, so the callback may run when its node no
    // longer exists.
    if (sClientConfig.config.skipAdType === 'share') sThirdPlatformUtil.share('', '', '', this.callback);
    sGNode.destoryNode(this.node);
  }

  private close(): void {
    sGNode.destoryNode(this.node);
  }
}
