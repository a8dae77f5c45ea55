import { CardTexts } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { i18n } from '../ui/i18n';
import { LocalCardPackage } from './local_card_package';

/** The card screens open in a later version. */
export class VMCard extends CardTexts {
  /** What the card does at its present level. */
  getDesc(cardID: number): string {
    const card = sGGame.localModel.getModule(LocalCardPackage).getCard(cardID);
    if (!card) return '';
    return i18n.t(card.entry.desc, { value: card.getAttributeValue1() });
  }

  pullHasReddot(): boolean {
    return false;
  }

  freePullHasReddot(): boolean {
    return false;
  }

  skillCardPackageHasReddot(): boolean {
    return false;
  }

  soldierCardPackageHasReddot(): boolean {
    return false;
  }
}
