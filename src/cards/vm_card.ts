/*
 * Links the card screens to the card model. It turns a card into its description, starts pulls and
 * hands their results to the reward views, and tells whether a badge is due. No state is kept
 * here: the card package and the other view models are fetched again at each use. A pull gets its
 * callback along with the request, and a reward view opens only from that callback, when the code
 * is 0. The badges rest on the checks of the package, where 0 also means that the action is
 * possible.
 */
import { CardTexts } from '../economy/owners';
import { VMReward } from '../economy/vm_reward';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import type { LocalCard } from './local_card';
import { LocalCardPackage, type PullCallback } from './local_card_package';

/** The cards' texts, pulls with their reveal, and badges. */
export class VMCard extends CardTexts {
  private get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  /** Describes what the card does at its current level. */
  getDesc(cardID: number): string {
    return this.describe(cardID, (card) => card.getAttributeValue1());
  }

  /** Describes what the card does at the next level. */
  getNextDesc(cardID: number): string {
    return this.describe(cardID, (card) => card.getNextAttributeValue1());
  }

  /** If a pull fails, this and the next methods show nothing: the buttons are disabled by the same checks. */
  pullCard(closed?: () => void): void {
    this.cards.pull(false, this.revealOne(closed));
  }

  /** Call this after the player has watched the ad. */
  pullCardByAd(closed?: () => void): void {
    this.cards.pull(true, this.revealOne(closed));
  }

  pullCard10Times(closed?: () => void): void {
    this.cards.pull10Times(showAll(closed));
  }

  startNormalFreePull(): void {
    this.cards.startNormalFreePull(showAll());
  }

  startAdvancedFreePull(): void {
    this.cards.startAdvancedFreePull(showAll());
  }

  /**
   * The code goes back to the caller unchanged, so a screen can react to a failure; the message
   * appears only for 0.
   */
  upgrade(cardID: number, byAd = false): number {
    const code = this.cards.upgrade(cardID, byAd);
    if (!code) sGViewModel.getModule(VMUI).addMessageTip(i18n.t('tip.upgradeCardSuccess'));
    return code;
  }

  // --- badges -----------------------------------------------------------------------------------------------

  hasCardReddot(): boolean {
    return (
      this.skillCardPackageHasReddot() ||
      this.soldierCardPackageHasReddot() ||
      this.pullHasReddot() ||
      this.freePullHasReddot()
    );
  }

  skillCardPackageHasReddot(): boolean {
    return this.canUpgradeAny(false);
  }

  soldierCardPackageHasReddot(): boolean {
    return this.canUpgradeAny(true);
  }

  /**
   * Being able to pull isn't enough for a badge: `isPullUseful` must agree as well.
   */
  pullHasReddot(): boolean {
    return this.cards.checkPull() === 0 && this.cards.isPullUseful();
  }

  freePullHasReddot(): boolean {
    return this.cards.checkStartNormalFreePull() === 0 || this.cards.checkStartAdvancedFreePull() === 0;
  }

  private canUpgradeAny(isSoldierCard: boolean): boolean {
    return this.cards
      .getCardArray()
      .some((card) => card.isSoldierCard === isSoldierCard && card.isReadyUpgrade());
  }

  // ----------------------------------------------------------------------------------------------------------

  private describe(cardID: number, value: (card: LocalCard) => number): string {
    const card = this.cards.getCard(cardID);
    // The quotes are plain, so `${value}` is searched for literally. With a string pattern,
    // `replace` changes only the first occurrence in the text.
    return card ? i18n.t(card.entry.desc).replace('${value}', String(value(card))) : '';
  }

  private revealOne(closed?: () => void): PullCallback {
    return (code, result) => {
      // A single pull shows just the first reward. With a missing or empty list no page opens, and
      // `closed` isn't handed on.
      const reward = result?.rewardList.getReward(0);
      if (!code && reward) sGViewModel.getModule(VMReward).openPullCardRewardPage(reward, closed);
    };
  }
}

function showAll(closed?: () => void): PullCallback {
  return (code, result) => {
    if (!code) sGViewModel.getModule(VMReward).openRewardResult(result?.rewardList, closed);
  };
}
