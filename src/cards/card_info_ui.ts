import { sAudioConfig } from '../data/audio_config';
import { sCurrencyConfig } from '../data/currency_config';
import type { CardPicture } from '../economy/card_picture';
import { LocalCurrency, sLocalCurrencyEvent } from '../economy/local_currency';
import { Component } from '../engine/component';
import type { Animation, Button, Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { getCondtionValidColor } from '../ui/valid_color';
import type { CardFragments } from './card_fragments';
import { type CardStateNodes, showCardState } from './card_state';
import type { LocalCard } from './local_card';
import { LocalCardPackage, sLocalCardEvent } from './local_card_package';
import { VMCard } from './vm_card';

/** Height of the area with the price, the buttons and the player's balance. */
const paymentHeight = 260;

/** The dialog of a card. The player can upgrade the card for points or for an ad. */
export abstract class CardInfoUI extends Component {
  picture!: CardPicture;
  fragments!: CardFragments;
  stateNodes: CardStateNodes = {};
  upgradeCardPointLabel!: Label;
  upgradeStarButton!: Button;
  upgradeStarAdButton!: Button;
  upgradeStarAdTimesLabel!: Label;
  upgradeStarAdEncourageIconUI!: EncourageIconUI;
  /** Heading and values of the next level. */
  nextLevelNode!: Node;
  /** Played after an upgrade. */
  cheer!: Animation;
  /** Set before the dialog enters the scene. */
  card?: LocalCard;
  private readonly offer = new EncourageOffer('upgradeCardWhenNotEnoughPoint');
  private isShort = false;

  protected abstract showValues(card: LocalCard): void;

  override onLoad(): void {
    this.upgradeStarButton.node.on('click', () => this.upgradeCard(false), this);
    this.upgradeStarAdButton.node.on('click', () => this.offer.run(() => this.upgradeCard(true)), this);
  }

  override onEnable(): void {
    // For its own card, `upgradeCard` calls `refresh` with an animation.
    sGGame.on(sLocalCardEvent.upgrade, (card: LocalCard) => card !== this.card && this.refresh(), this);
    sGGame.on(sGLocalModelEvent.dailyClear, () => this.refresh(), this);
    sGGame.on(sLocalCurrencyEvent.changed, this.currencyChanged, this);
    this.refresh();
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  refresh(animateStar = false): void {
    const { card } = this;
    if (!card) return;
    showCardState(this.stateNodes, card);
    this.picture.show(card);
    this.fragments.show(card);
    this.nextLevelNode.active = card.isActive() && !card.isLevelFull();
    if (!this.nextLevelNode.active) this.removePaymentArea();
    this.showValues(card);
    this.showPrice(card);
    this.showButtons(card);
    if (!animateStar) return;
    this.picture.playStar(card.getLevel());
    sGNode.playAnimation(this.cheer.node);
  }

  upgradeCard(byAd: boolean): void {
    if (!this.card || sGViewModel.getModule(VMCard).upgrade(this.card.entry.id, byAd)) return;
    this.offer.type = undefined;
    // An ad may end after the dialog has been closed.
    if (!this.enabledInHierarchy) return;
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.refresh(true);
  }

  /** Without a next level, the area with the price and the buttons is empty. This removes it once. */
  private removePaymentArea(): void {
    const panel = this.nextLevelNode.parent;
    if (this.isShort || !panel) return;
    this.isShort = true;
    panel.height -= paymentHeight;
    for (const part of panel.children) part.y -= paymentHeight / 2;
  }

  private currencyChanged({ id }: { id: string }): void {
    if (id === sCurrencyConfig.config.cardUpgradePoint.id) this.refresh();
  }

  private showPrice(card: LocalCard): void {
    const price = card.getPointNeed();
    const points = sGGame.localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.cardUpgradePoint);
    this.upgradeCardPointLabel.text = `x${price}`;
    this.upgradeCardPointLabel.node.color = getCondtionValidColor(price <= points);
  }

  /** Without enough points, the button for an ad replaces the normal one, as long as ads are left today. */
  private showButtons(card: LocalCard): void {
    const cards = sGGame.localModel.getModule(LocalCardPackage);
    const code = cards.checkUpgrade(card.entry.id);
    const byAd = code === 3 && cards.getRemainAdUpgradeTimes() > 0;
    this.upgradeStarButton.node.active = code >= 0 && !byAd;
    this.upgradeStarButton.interactable = code === 0;
    this.upgradeStarAdButton.node.active = byAd;
    this.upgradeStarAdTimesLabel.text = `${cards.getRemainAdUpgradeTimes()}/${cards.getMaxAdUpgradeTimes()}`;
    // `offer.refresh` also reports the offer, so it is called only once for each offer.
    if (byAd && this.offer.type === undefined) this.offer.refresh(this.upgradeStarAdEncourageIconUI);
  }
}
