import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { LocalBuildingPackage } from './local_building_package';

/** Dialog that offers double collection: for a limited time, points are doubled and collected automatically. */
export class DoubleCollectUI extends Component {
  encourageIconUI!: EncourageIconUI;
  /** See `VMBuilding.openDoubleCollectUI`. */
  callback?: (granted: boolean) => void;
  private readonly offer = new EncourageOffer('doubleCollect');

  override onEnable(): void {
    const showPrice = () => this.offer.refresh(this.encourageIconUI);
    showPrice();
    // The first use of each day is free.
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

  /** Calls `callback` only once, because a video can end after the player has closed the dialog. */
  private finish(granted: boolean): void {
    const { callback } = this;
    this.callback = undefined;
    callback?.(granted);
    sGNode.destoryNode(this.node);
  }
}
