/*
 * Runs the dialog of free pulls from a table with one entry per pull. Entry, offer and node group
 * belong together by index, so `parts` must follow the order of `freePulls`. A click goes through
 * the offer, whose callback starts the pull in `VMCard`, while `refresh` reads lock and cooldown
 * from the card package.
 */
import { sConstConfig } from '../data/const_config';
import type { EncourageId } from '../data/encourage_config';
import { sStageConfig } from '../data/stage_config';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { getDrawPool } from './card_draws';
import { LocalCardPackage } from './local_card_package';
import { VMCard } from './vm_card';

/** The nodes of one free pull. */
export interface FreePullParts {
  /** Says which card the player will get. */
  promiseLabel: Label;
  startPullButton: Button;
  encourageIconUI: EncourageIconUI;
  timeLabel: Label;
  /** The countdown with its captions. */
  waitNode: Node;
  systemUnlockStageNode: Node;
  systemUnlockStageLabel: Label;
}

interface FreePull {
  quality: number;
  entry: EncourageId;
  stage: number;
  isUnlocked(cards: LocalCardPackage): boolean;
  /** Seconds until the pull is ready. 0 or less when it is ready. */
  getWaitTime(cards: LocalCardPackage): number;
  start(pulls: VMCard): void;
}

const freePulls: FreePull[] = [
  {
    quality: 4,
    entry: 'normalSacrifice',
    stage: sConstConfig.config.normalSacrificeUnlockStage,
    isUnlocked: (cards) => cards.isStartNormalFreePullUnlock(),
    getWaitTime: (cards) => cards.getNormalFreePullRemainTime(),
    start: (pulls) => pulls.startNormalFreePull(),
  },
  {
    quality: 5,
    entry: 'advancedSacrifice',
    stage: sConstConfig.config.advancedSacrificeUnlockStage,
    isUnlocked: (cards) => cards.isStartAdvancedFreePullUnlock(),
    getWaitTime: (cards) => cards.getAdvancedFreePullRemainTime(),
    start: (pulls) => pulls.startAdvancedFreePull(),
  },
];

/** The dialog with the free pulls. Each pull costs an ad and has a cooldown of several hours. */
export class CardTabFreePullCardUI extends Component {
  /** The pull for a purple card, then the pull for an orange card. */
  parts: FreePullParts[] = [];
  private readonly offers = freePulls.map(({ entry }) => new EncourageOffer(entry));

  override onLoad(): void {
    const pulls = sGViewModel.getModule(VMCard);
    this.parts.forEach((part, i) => {
      part.startPullButton.node.on(
        'click',
        () =>
          this.offers[i].run(() => {
            freePulls[i].start(pulls);
            // The callback can arrive after the dialog is gone. The pull still starts, and only
            // the redraw is skipped.
            if (this.isValid) this.refresh();
          }),
        this,
      );
    });
    // Polling keeps the countdown moving and picks up a newly passed stage without any event.
    this.schedule(this.refresh, 0.3);
  }

  override onEnable(): void {
    this.offers.forEach((offer, i) => {
      offer.refresh(this.parts[i].encourageIconUI);
    });
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const cards = sGGame.localModel.getModule(LocalCardPackage);
    this.parts.forEach((part, i) => {
      const pull = freePulls[i];
      const isUnlocked = pull.isUnlocked(cards);
      const wait = pull.getWaitTime(cards);
      part.promiseLabel.text = getPromise(cards, pull.quality);
      // Exactly one of three parts is visible: the button, the countdown or the unlock note.
      // Unlocked with 21600 seconds left shows the countdown, and at 0 the button returns.
      part.startPullButton.node.active = isUnlocked && wait <= 0;
      part.waitNode.active = isUnlocked && wait > 0;
      part.timeLabel.text = sGTime.toTimeSpanString(wait);
      part.systemUnlockStageNode.active = !isUnlocked;
      part.systemUnlockStageLabel.text = i18n.t('tip.unlockStage', {
        value: sStageConfig.getEntry(pull.stage)?.name ?? '',
      });
    });
  }
}

function getPromise(cards: LocalCardPackage, quality: number): string {
  // The first card stands for the whole pool, so the pool must not be empty.
  const [card] = getDrawPool(cards.getCardArray(), quality);
  const value = i18n.t(`card.qualityName${quality}`);
  // If even this card needs no fragments, the pull yields only surplus.
  if (!card.isNeeded()) return i18n.t('ui.freePullUseless', { value });
  const { quality: given } = card.entry;
  // Quality 4 uses text 1 and quality 5 uses text 2.
  if (given === quality) return i18n.t(`ui.labelCardsJsTips${quality - 3}`);
  // Without a better card, cards of several qualities are possible.
  return given > quality
    ? i18n.t('ui.freePullBetter', { value, better: i18n.t(`card.qualityName${given}`) })
    : i18n.t('ui.freePullOther', { value });
}
