import { sAudioConfig } from '../data/audio_config';
import { cardFlipFigure } from '../economy/card_flip';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { afterCover } from '../ui/after_cover';
import { fetchPictures, picturesOfFigures, prefetchPictures } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { LocalCardPackage } from './local_card_package';
import { VMCard } from './vm_card';

/** The tab in which the player pulls one card for points or an ad, or ten cards for points. */
export class CardTabPullCardUI extends Component {
  pullCardButton!: Button;
  adPullCardButton!: Button;
  pullCard10TimesButton!: Button;
  /** Number of pulls for an ad that are left today. */
  timesLabel!: Label;
  pullNeedLabel!: Label;
  pull10TimesNeedLabel!: Label;
  encourageIconUI!: EncourageIconUI;
  /** Says when pulls are unlocked, or that the player needs no more cards. */
  noteLabel!: Label;
  private readonly offer = new EncourageOffer('pullCard');

  override onLoad(): void {
    const pulls = sGViewModel.getModule(VMCard);
    const refresh = () => this.showPrices();
    this.pullCardButton.node.on('click', () => pulls.pullCard(refresh), this);
    this.pullCard10TimesButton.node.on('click', () => pulls.pullCard10Times(refresh), this);
    this.adPullCardButton.node.on('click', () => this.offer.run(() => pulls.pullCardByAd(refresh)), this);
    this.schedule(this.showButtons, 1);
  }

  override onEnable(): void {
    sGGame.on(sGLocalModelEvent.dailyClear, this.showPrices, this);
    this.offer.refresh(this.encourageIconUI);
    this.showPrices();
    this.showButtons();
    if (this.cards.checkPull() === 0) afterCover(this, () => this.fetchNext());
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  onClickCardDrawTips(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    sGUI.openDialogUI('prefabs/ui/card_draw_tips');
  }

  /** Loads the pictures of the next reveal. Its card is known in advance only for the first pulls of a save. */
  private fetchNext(): void {
    prefetchPictures(picturesOfFigures(cardFlipFigure));
    const card = this.cards.getCertainCard();
    if (card) fetchPictures([card.bigIcon, `kit/card${card.entry.quality}`]);
  }

  private get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  /** After a pull, this runs when the reveal is closed. The tab may have been destroyed by then. */
  private showPrices(): void {
    if (!this.isValid) return;
    this.timesLabel.text = String(this.cards.getRemainPullTimes());
    this.pullNeedLabel.text = String(this.cards.getPullNeed());
    this.pull10TimesNeedLabel.text = String(this.cards.getPull10TimesNeed());
  }

  private showButtons(): void {
    this.pullCardButton.interactable = this.cards.checkPull(false) === 0;
    this.adPullCardButton.interactable = this.cards.checkPull(true) === 0;
    this.pullCard10TimesButton.interactable = this.cards.checkPull10Times() === 0;
    this.noteLabel.text = this.getNote();
  }

  private getNote(): string {
    if (!this.cards.isPullOpened()) return i18n.t('ui.pullCardClosed');
    return this.cards.isPullUseful() ? '' : i18n.t('ui.pullCardUseless');
  }
}
