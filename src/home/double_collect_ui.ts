import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { LocalBuildingPackage } from './local_building_package';

/** A quarter of an hour in which everything is doubled and collects itself. */
export class DoubleCollectUI extends Component {
  encourageIconUI!: EncourageIconUI;
  /** Hears whether the time was granted. */
  callback?: (granted: boolean) => void;
  private readonly offer = new EncourageOffer('doubleCollect');

  override onEnable(): void {
    const showPrice = () => this.offer.refresh(this.encourageIconUI);
    showPrice();
    // The first time of each day is free.
    sGGame.on(sGLocalModelEvent.dailyClear, showPrice, this);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  onAdConfirmClick(): void {
    this.offer.run(() => {
      sGGame.localModel.getModule(LocalBuildingPackage).setDoubleCollectByAD();
      this.finish(true);
    });
  }

  onCloseButtonClick(): void {
    this.finish(false);
  }

  /** A video may end when the player has closed the dialog: it has given its answer then. */
  private finish(granted: boolean): void {
    const { callback } = this;
    this.callback = undefined;
    callback?.(granted);
    sGNode.destoryNode(this.node);
  }
}
